export const ways = [
  ['Statistics', '生产汇总', '搜索款号'],
  ['Statistics', '在制查询'],
  ['Statistics', 'Outsource', /制衣$/],
  ['Statistics', 'Material Purchase', 'Filter'],
  ['Statistics', 'Material Purchase', /布业$/, /^排序/],
  ['Statistics', 'Supply Timeliness'],
];
