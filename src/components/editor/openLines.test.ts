import { haveArrived } from './openLines';

const lines = (...open: number[]) => open.map((open, key) => ({ key: `${key}`, name: '', open, entered: 0 }));

test.each<[string, [number, number][], number[], boolean]>([
  ['all that was open', [[10, 10]], [0], true],
  ['a part of it', [[10, 4]], [6], true],
  ['more than was open', [[10, 12]], [0], true],
  ['more than was open, where the server counts on', [[10, 12]], [-2], true],
  [
    'something extra beside it',
    [
      [10, 10],
      [0, 3],
    ],
    [0, 0],
    true,
  ],
  ['nothing yet', [[10, 4]], [10], false],
  ['only what had nothing open', [[0, 3]], [0], false],
  ['more than was sent: a colleague was at work', [[10, 4]], [3], false],
  [
    'one line of two',
    [
      [10, 4],
      [5, 5],
    ],
    [6, 5],
    false,
  ],
])('%s has gone', (_, sent, now, hasArrived) => {
  const before = lines(...sent.map(([open]) => open)).map((line, at) => ({ ...line, entered: sent[at][1] }));
  expect(haveArrived(before, lines(...now))).toBe(hasArrived);
});

test.each([
  [-2, true],
  [0, false],
])(
  'of 10 that were open 12 have gone where %s are left, on a server that counts on below 0: %s',
  (left, is) => {
    const [line] = lines(10);
    const sent = { ...line, entered: 12, goesBelowZero: true };
    expect(haveArrived([sent], lines(left))).toBe(is);
  },
);
