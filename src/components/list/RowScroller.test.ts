import { RowScroller } from './RowScroller';
import { type Range } from './rowRange';

/** A list in the browser, as far as the scroller looks at it: rows 100 high in a window of 800. */
function drawn(range: Range, count: number, scrollTop: number) {
  const children = Array.from({ length: Math.min(range.last, count) - range.first }, (_, at) => ({
    offsetTop: (range.first + at) * 100,
    offsetHeight: 100,
    isConnected: count > 0,
    style: { setProperty() {} },
  }));
  const body = {
    children,
    childElementCount: children.length,
    firstElementChild: children[0] ?? null,
    offsetTop: 0,
    offsetHeight: count * 100,
    style: { padding: '' },
  };
  const box = { clientHeight: 800, scrollTop };
  return { box, body, range, rows: Array(count).fill(0), onEnd() {} } as never as Parameters<
    RowScroller['place']
  >[0] & { body: typeof body };
}

test('a list may lose all its rows while others are drawn above them', () => {
  jest.useFakeTimers();
  const asked: Range[] = [];
  const scroller = new RowScroller(range => asked.push(range));
  scroller.place(drawn({ first: 0, last: 5 }, 100, 5000));
  scroller.place(drawn(asked[0], 100, 5000));
  const before = drawn(asked[asked.length - 1], 100, 4800);
  scroller.place(before);
  expect(asked.at(-1)?.first).toBeLessThan(before.range.first);
  for (const row of before.body.children) row.isConnected = false;
  const empty = drawn(asked.at(-1) as Range, 0, 0);
  scroller.place(empty);
  scroller.close();
  expect(empty.body.children).toEqual([]);
});
