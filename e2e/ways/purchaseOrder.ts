export const ways = [
  ['Workbench', 'Fabric Purchase', 'Filter', 'Draft', 'Confirm', /^CG/, 'Edit'],
  ['Workbench', 'Accessory Purchase', 'New', '+ 选择辅料', /^FL-/],
  ['Production', '查看全部', /^面料/, 'Generate Purchase', /^供应商/],
];
