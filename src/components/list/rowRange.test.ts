import { nextRange, type Pace, type Range, type View } from './rowRange';

/** Rows 100 high in a window that shows eight of them. */
const view = (above: number, below: number): View => ({ above, below, height: 800, rowHeight: 100 });
const filling: Pace = { reach: 0, limit: 60, step: 5 };
const moving: Pace = { reach: 1, limit: 12, step: 8 };
const resting: Pace = { reach: 10, limit: 24, step: 5 };
const rows = (first: number, last: number): Range => ({ first, last });

test.each<[string, Range, number, View, Pace, Range]>([
  ['fills the window from the first rows', rows(0, 5), 1000, view(0, -300), filling, rows(0, 10)],
  ['leaves a full window alone', rows(0, 10), 1000, view(0, 200), filling, rows(0, 10)],
  ['ends with the last row', rows(0, 5), 7, view(0, -300), filling, rows(0, 7)],
  ['follows a list that became shorter', rows(0, 12), 9, view(0, 0), filling, rows(0, 9)],
  ['stays empty without rows', rows(0, 5), 0, view(0, -800), filling, rows(0, 0)],
  ['draws a window ahead of a movement down', rows(20, 40), 1000, view(900, 300), moving, rows(20, 48)],
  ['draws ahead of a movement up', rows(20, 40), 1000, view(300, 900), moving, rows(12, 40)],
  ['draws no row before the first', rows(3, 30), 1000, view(300, 900), moving, rows(0, 30)],
  ['gives up rows far above', rows(0, 120), 1000, view(9900, 1300), moving, rows(51, 120)],
  ['gives up rows far below', rows(0, 150), 1000, view(900, 13300), moving, rows(0, 65)],
  ['at rest draws far ahead bit by bit', rows(0, 20), 1000, view(0, 1200), resting, rows(0, 25)],
  ['starts anew where a jump down led', rows(0, 20), 1000, view(50_000, -49_000), moving, rows(500, 508)],
  ['starts anew where a jump up led', rows(500, 520), 1000, view(-50_000, 51_000), moving, rows(0, 8)],
  ['a jump to the end shows the last rows', rows(0, 20), 100, view(20_000, -19_000), moving, rows(92, 100)],
  ['comes back when its rows are gone', rows(90, 100), 30, view(0, 0), moving, rows(22, 30)],
])('%s', (_, range, count, seen, pace, next) => expect(nextRange(range, count, seen, pace)).toEqual(next));
