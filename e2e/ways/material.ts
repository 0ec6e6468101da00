export const ways = [
  ['Mine', 'Fabrics'],
  ['Mine', 'Fabrics', /^F-/],
  ['Mine', 'Fabrics', /^F-/, '编辑'],
  ['Mine', 'Fabrics', 'New', /Add Color/],
  ['Mine', 'Accessories', /^FL-/],
  ['Mine', 'Accessories', /^FL-/, '编辑'],
  ['Mine', 'Other Materials', /^QT-/],
];
