export const ways = [
  ['Workbench', 'Inventory Query', 'Fabric', 'F-1', 'Close', /^All warehouses/],
  ['Workbench', 'Stock Transfer', 'Filter'],
  ['Workbench', 'Stock Transfer', 'DC0064', 'Edit'],
  ['Workbench', 'Stock Transfer', 'DC0064', 'Receive'],
  ['Workbench', 'Stock Transfer', 'Transfer In', 'DR0040'],
];
