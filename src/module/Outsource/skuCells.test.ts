import { skuQty } from './skuCells';

test('a quantity counts in whichever form the server sends it, and one of 0 has no cell', () => {
  const lines = [7, '8', 0, '0', undefined].map((sentQty, at) => ({ colorId: at, sizeId: 1, sentQty }));
  expect(skuQty(lines, ({ sentQty }) => sentQty)).toEqual({ '0_1': 7, '1_1': 8 });
});
