export const ways = [
  ['Workbench', 'Production Inbound', /^SC/],
  ['Workbench', 'Production Inbound', '入库历史单', /^CP/],
  ['Workbench', 'Production Inbound', 'Batch', /^SC/, 'Batch Inbound', /^SC/],
];
