import { readPage } from './readPage';

test.each([
  [
    { rows: [1], count: 5 },
    { rows: [1], total: 5 },
  ],
  [
    { list: [1], total: 5 },
    { rows: [1], total: 5 },
  ],
  [
    { rows: null, records: [1] },
    { rows: [1], total: 0 },
  ],
  [undefined, { rows: [], total: 0 }],
])('reads %j', (data, page) => expect(readPage(data)).toEqual(page));
