export const ways = [
  ['Production', '查看全部', 'Filter'],
  ['Production', 'SC0232', 'BOM', /^Purchaser/],
  ['Production', 'Qty：803'],
  ['新建生产单', /^Style/, 'K127', 'Next', 'Previous', /^Plan Delivery Date/],
];
