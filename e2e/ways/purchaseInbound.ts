export const ways = [
  ['Workbench', 'Purchase Inbound', /^RK/, 'Edit', /^入库仓库/],
  ['Workbench', 'Purchase Inbound', 'New', /^关联采购单/],
];
