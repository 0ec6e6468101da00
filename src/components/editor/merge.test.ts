import { merge } from './merge';

const line = (key: string, qty: string, remark = '') => ({ key, qty, remark });

test.each<[string, unknown, unknown, unknown, unknown]>([
  ['an untouched text follows the record', { name: 'a' }, { name: 'a' }, { name: 'b' }, { name: 'b' }],
  ['a touched text stays', { name: 'a' }, { name: 'c' }, { name: 'b' }, { name: 'c' }],
  [
    'an emptied text stays empty',
    { name: 'a', phone: '1' },
    { name: '', phone: '1' },
    { name: 'b', phone: '2' },
    { name: '', phone: '2' },
  ],
  [
    'quantities are merged cell by cell',
    { qty: { '1_1': 5, '1_2': 6 } },
    { qty: { '1_1': 7, '1_2': 6 } },
    { qty: { '1_1': 5, '1_2': 9, '1_3': 1 } },
    { qty: { '1_1': 7, '1_2': 9, '1_3': 1 } },
  ],
  [
    'a cell that the user emptied stays empty',
    { qty: { '1_1': 5, '1_2': 6 } },
    { qty: { '1_2': 6 } },
    { qty: { '1_1': 5, '1_2': 9 } },
    { qty: { '1_2': 9 } },
  ],
  [
    'lines are merged one by one',
    [line('a', '1'), line('b', '2')],
    [line('a', '5'), line('b', '2')],
    [line('a', '1', 'blue'), line('b', '3')],
    [line('a', '5', 'blue'), line('b', '3')],
  ],
  [
    'lines that the user removed or added stay so',
    [line('a', '1'), line('b', '2')],
    [line('b', '2'), line('new', '4')],
    [line('a', '1'), line('b', '3')],
    [line('b', '3'), line('new', '4')],
  ],
  [
    'lines that somebody else removed go, unless the user has worked on them',
    [line('a', '1'), line('b', '2'), line('c', '3')],
    [line('a', '1'), line('b', '9'), line('c', '3')],
    [line('c', '3'), line('d', '4')],
    [line('c', '3'), line('d', '4'), line('b', '9')],
  ],
  [
    'of a line that both have added, what the user has left empty is that of the other',
    [],
    [line('a', '1')],
    [line('a', '2', 'blue')],
    [line('a', '1', 'blue')],
  ],
  ['a choice of several stays as a whole', { ids: [1, 2] }, { ids: [1, 3] }, { ids: [4] }, { ids: [1, 3] }],
])('%s', (_, before, mine, theirs, expected) => expect(merge(before, mine, theirs)).toEqual(expected));
