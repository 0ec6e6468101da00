export const ways = [
  ['Workbench', /^外协$/, 'Filter'],
  ['Workbench', /^外协$/, 'WX0070', 'Receive'],
  ['Workbench', /^外协$/, 'WX0070', 'Edit'],
  ['Production', /查看全部/, /^裁剪/, 'Create Outsource', /^\+ Add Fabric/],
  ['Production', /查看全部/, /^裁剪/, 'Receive Outsource', /^Factory/],
];
