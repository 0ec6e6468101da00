export const ways = [
  ['Workbench', 'Material Requisition', 'Filter'],
  ['Workbench', 'Material Requisition', /^LL/, 'Edit', /^仓库/],
];
