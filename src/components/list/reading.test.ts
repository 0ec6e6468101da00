import { pageFor } from './reading';

test.each([
  // Row to read next, row to get to, rows of a page: the page that is asked for.
  [0, 0, 20, 1, 20],
  [40, 0, 20, 3, 20],
  [39, 0, 20, 2, 20],
  [0, 60, 20, 1, 60],
  [0, 900, 20, 1, 200],
  [200, 900, 20, 2, 200],
  [1100, 1150, 50, 23, 50],
  [1100, 1200, 50, 12, 100],
  [1050, 1200, 50, 8, 150],
  [0, 0, 1000, 1, 1000],
])('from row %s to %s in pages of %s: page %s of %s', (next, end, listPage, pageNo, pageSize) =>
  expect(pageFor(next, end, listPage)).toEqual({ pageNo, pageSize }),
);
