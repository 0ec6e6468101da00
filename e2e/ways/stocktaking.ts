export const ways = [
  ['Workbench', 'Stocktaking Plans', 'Filter'],
  ['Workbench', 'Stocktaking Plans', 'New', /^Warehouse/],
  ['Workbench', 'Stocktaking Plans', 'PJ0064', /^PD0065/, 'Edit'],
  ['Workbench', 'Stocktaking Orders', 'New', /^PJ0062/],
  ['Workbench', 'Stocktaking Processes', 'Execute Process', /^PJ0064/],
  ['Workbench', 'Stocktaking Processes', 'PL0024', 'Revoke'],
];
