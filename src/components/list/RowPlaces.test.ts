import { RowPlaces } from './RowPlaces';

/** Rows with their heights, from the top of the screen down; a line is none of them. */
type Drawn = Record<string, number>;

function draw(places: RowPlaces, { line = 0, ...drawn }: Drawn) {
  let bottom = 100 + line;
  return Object.entries(drawn).map(([row, height]) => {
    const place = { top: bottom, bottom: bottom + height } as DOMRect;
    bottom += height;
    return places.boxOf(row)({ getBoundingClientRect: () => place });
  });
}

beforeEach(() => {
  jest.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0);
});

afterEach(() => jest.restoreAllMocks());

test.each<[string, Drawn, Drawn, string]>([
  ['nothing moves', { A: 80, B: 80 }, { A: 80, B: 80 }, ''],
  ['more come at the end', { A: 80, B: 80 }, { A: 80, B: 80, C: 80 }, ''],
  ['one above has gone', { A: 80, B: 80, C: 80 }, { B: 80, C: 80, D: 80 }, 'BCD'],
  ['one in the middle has gone', { A: 80, B: 80, C: 80 }, { A: 80, C: 80, D: 80 }, 'CD'],
  ['one is new on top', { A: 80, B: 80 }, { N: 80, A: 80, B: 80 }, 'NAB'],
  ['another stands in the same place', { A: 80 }, { B: 80 }, 'B'],
  ['one above has become lower', { A: 80, B: 80 }, { A: 40, B: 80 }, 'B'],
  ['a line has appeared above them', { A: 80, B: 80 }, { line: 44, A: 80, B: 80 }, 'AB'],
  ['the last one has gone, which makes a list at its end slide', { A: 80, B: 80 }, { A: 80 }, 'A'],
])('when %s', (_, before, after, untouchable) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(10_000);
  const places = new RowPlaces();
  const untouchables = () => Object.keys(after).filter(row => places.hasJustCome(row));
  const ends = draw(places, before);
  places.watch();
  for (const end of ends) end?.();
  draw(places, after);
  expect(untouchables().join('')).toBe(untouchable);
  // What is drawn again meanwhile, without a change, shortens nothing.
  places.watch();
  clock.mockReturnValue(10_499);
  expect(untouchables().join('')).toBe(untouchable);
  clock.mockReturnValue(10_500);
  expect(untouchables()).toEqual([]);
});
