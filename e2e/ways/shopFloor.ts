export const ways = [
  ['Workbench', '工单管理', 'Filter'],
  ['Workbench', '工单管理', '撤回报工'],
  ['Workbench', '工单管理', /^K121/, '报工'],
  ['Workbench', '工单管理', /^K121/, '转工', /^转给工人/],
  ['Workbench', '菲票管理', 'Filter'],
  ['Workbench', '菲票管理', /^FP/, '件码明细', '关联工单', '外协关联', '拆包关系'],
  ['Workbench', '菲票管理', '拆包', '按件码拆'],
  ['Workbench', '裁床单', '自定义'],
];
