import { gridOf } from './axis';
import { linesOf } from './linesOf';

test('brings back the lines of a grid, without empty cells', () => {
  const lines = [
    { colorId: 8, sizeId: 2, qty: 5 },
    { colorId: 8, sizeId: 1, qty: 0 },
    { colorId: 7, sizeId: 1, qty: 3 },
  ];
  const { qty, ...axes } = gridOf(lines, line => ({
    row: { id: line.colorId, name: '' },
    column: { id: line.sizeId, name: '' },
    qty: line.qty,
  }));
  const back = linesOf(axes, { ...qty, '9_9': 4, '7_2': Number.NaN }, (color, size, entered) => ({
    colorId: color.id,
    sizeId: size.id,
    qty: entered,
  }));
  expect(back).toEqual([lines[0], lines[2]]);
});
