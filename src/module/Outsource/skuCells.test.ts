import { named, skuQty } from './skuCells';

test('a quantity counts in whichever form the server sends it, and one of 0 has no cell', () => {
  const lines = [7, '8', 0, '0', undefined].map((sentQty, at) => ({ colorId: at, sizeId: 1, sentQty }));
  expect(skuQty(lines, ({ sentQty }) => sentQty)).toEqual({ '0_1': 7, '1_1': 8 });
});

test.each([
  [{ colorName: '深棕', colorCode: 'Z1' }, '深棕'],
  [{ colorCode: 'Z1' }, 'Z1'],
  [{}, '3'],
])('a colour that comes with %j is called %s', (names, colorName) =>
  expect(named({ colorId: 3, sizeId: 4, ...names })).toMatchObject({ colorName, sizeName: '4' }),
);
