export const ways = [
  ['Workbench', '排产单', '追加排产'],
  ['Workbench', '排产单', '已转生产', 'PC0018'],
];
