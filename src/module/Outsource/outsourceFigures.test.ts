import { outsourceFigures } from './outsourceFigures';

type Sent = number | undefined;

test.each<[sent: Sent, received: Sent, pending: number, percent: number]>([
  [8, 1, 7, 13],
  ['8' as never, '1' as never, 7, 13],
  [8, 9, 0, 100],
  [0, 3, 0, 0],
  [undefined, undefined, 0, 0],
  [10, -2, 10, 0],
])(
  'of %s pieces sent and %s received, %s are out: %s %%',
  (totalSentQty, totalReceivedQty, pending, percent) =>
    expect(outsourceFigures({ totalSentQty, totalReceivedQty })).toMatchObject({ pending, percent }),
);
