export const ways = [
  ['Mine', 'Settings', 'Language'],
  ['Mine', 'Settings', 'About'],
];
