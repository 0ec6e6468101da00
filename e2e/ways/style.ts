export const ways = [
  ['Mine', 'Styles', 'Filter'],
  ['Mine', 'Styles', /^K/, 'Size Spec'],
  ['Mine', 'Styles', 'New', /^Category/],
  ['Mine', 'Styles', 'New', /^Color/],
];
