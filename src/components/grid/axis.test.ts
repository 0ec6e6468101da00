import { colorText, gridOf } from './axis';

test('adds up lines of one colour and size; axes stand in the order of the lines', () => {
  const lines = [
    { color: '红', size: 'L', qty: 2 },
    { color: '蓝', size: 'S', qty: Number.NaN },
    { color: '红', size: 'S', qty: 3 },
    { color: '红', size: 'L', qty: 4 },
  ];
  const { rows, columns, qty } = gridOf(lines, ({ color, size, ...line }) => ({
    row: { id: color, name: color },
    column: { id: size, name: size },
    qty: line.qty,
  }));
  expect([rows, columns].map(axis => axis.map(({ name }) => name))).toEqual([
    ['红', '蓝'],
    ['L', 'S'],
  ]);
  expect(qty).toEqual({ 红_L: 6, 蓝_S: 0, 红_S: 3 });
});

test.each([
  [{ colorId: 3, colorName: '深棕', colorCode: 'Z1' }, '深棕'],
  [{ colorId: 3, colorCode: 'Z1' }, 'Z1'],
  [{ colorId: 3 }, '3'],
  [{ colorId: 0 }, '-'],
  [{}, '-'],
])('a colour that comes as %j is called %s', (color, name) => expect(colorText(color)).toBe(name));
