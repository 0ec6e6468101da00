/*
 * Checks the sums, the filling from pending quantities and the editing of single cells, on small
 * grids keyed by row and column id.
 */
import {
  colSum,
  fillAllToPending,
  fillRowToPending,
  type QtyMatrix,
  rowSum,
  setCellQty,
  sumMatrix,
} from './QtyMatrix';

const colors = [{ id: 7 }, { id: 8 }];
const sizes = [{ id: 1 }, { id: 2 }, { id: 3 }];
/**
 * The cast lets in what the type forbids, a string and NaN. Colour 9 is missing from `colors`, so
 * only sumMatrix reaches its 5: 3 + 5 = 8.
 */
const qty = {
  '7_1': 3,
  '7_2': 0,
  '7_3': -2,
  '8_1': '4',
  '8_2': Number.NaN,
  '9_1': 5,
} as unknown as QtyMatrix;

test('counts only numbers above 0; the whole counts colours that are not shown', () => {
  expect(sizes.map(size => colSum(qty, size.id, colors))).toEqual([3, 0, 0]);
  expect(colors.map(color => rowSum(qty, color.id, sizes))).toEqual([3, 0]);
  expect(sumMatrix(qty)).toBe(8);
});

test('fills cells with their pending quantity and leaves the others', () => {
  const typed = { '7_1': 9, '7_2': 9, '8_1': 9 };
  const pending = { '7_1': 2, '7_2': 0, '7_3': 4, '8_3': 6 };
  // 7_1 drops from 9 to 2, 7_2 keeps 9 because 0 is not pending, and 7_3 is added.
  expect(fillRowToPending(typed, pending, 7, sizes)).toEqual({ '7_1': 2, '7_2': 9, '7_3': 4, '8_1': 9 });
  expect(fillAllToPending(typed, pending, colors, sizes)['8_3']).toBe(6);
  // Filling works on a copy, unlike setCellQty, which changes the matrix it is given.
  expect(typed).toEqual({ '7_1': 9, '7_2': 9, '8_1': 9 });
});

test('a cell without a quantity has no key', () => {
  const matrix: QtyMatrix = { '7_1': 3 };
  setCellQty(matrix, 7, 1, undefined);
  setCellQty(matrix, 8, 2, 5);
  expect(matrix).toEqual({ '8_2': 5 });
});
