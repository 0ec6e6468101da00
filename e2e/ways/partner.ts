export const ways = [
  ['Mine', 'Suppliers', /^GYS/, 'Edit', /^Supply Type/],
  ['Mine', 'Factories', 'New'],
  ['Mine', 'Customers'],
];
