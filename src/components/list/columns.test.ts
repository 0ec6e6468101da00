import { rowsOf } from './columns';

test.each([
  [[], []],
  [[1, 2], [[1, 2]]],
  [
    [1, 2, 3, 4, 5],
    [[1, 2], [3, 4], [5]],
  ],
])('%j in two columns is %j', (items, rows) => expect(rowsOf(items, 2)).toEqual(rows));
