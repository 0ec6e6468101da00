import { clean } from './number';

/** Quantities of a colour × size grid by cell key. Only finite values above 0 count. */
export type QtyMatrix = Record<string, number>;

type Id = number | string;
type WithId = { id: Id };

export const matrixKey = (rowId: Id, columnId: Id) => `${rowId}_${columnId}`;

export const countingQty = (value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) && value > 0 ? value : 0;

const sum = (values: unknown[]) =>
  clean(values.reduce<number>((total, value) => total + countingQty(value), 0));

export const rowSum = (matrix: QtyMatrix, rowId: Id, columns: readonly WithId[]) =>
  sum(columns.map(column => matrix[matrixKey(rowId, column.id)]));

export const colSum = (matrix: QtyMatrix, columnId: Id, rows: readonly WithId[]) =>
  sum(rows.map(row => matrix[matrixKey(row.id, columnId)]));

/** Counts every quantity of the matrix, also of colours and sizes that no grid shows. */
export const sumMatrix = (matrix: QtyMatrix) => sum(Object.values(matrix));

/** Changes one cell in place, so that only the views of this cell redraw; nothing or 0 empties it. */
export function setCellQty(matrix: QtyMatrix, rowId: Id, columnId: Id, qty: number | undefined) {
  const key = matrixKey(rowId, columnId);
  if (countingQty(qty)) matrix[key] = qty as number;
  else delete matrix[key];
}

/** As much of each quantity as another matrix still has. */
export const withinMatrix = (matrix: QtyMatrix, most: QtyMatrix): QtyMatrix =>
  Object.fromEntries(
    Object.entries(matrix)
      .map(([key, qty]) => [key, Math.min(qty, most[key] ?? 0)] as const)
      .filter(([, qty]) => qty > 0),
  );

/** A new matrix in which the row's cells with a pending quantity hold exactly that quantity. */
export function fillRowToPending(
  matrix: QtyMatrix,
  pending: QtyMatrix,
  rowId: Id,
  columns: readonly WithId[],
): QtyMatrix {
  const filled = { ...matrix };
  for (const { id } of columns) {
    const key = matrixKey(rowId, id);
    if (countingQty(pending[key])) filled[key] = pending[key];
  }
  return filled;
}

export const fillAllToPending = (
  matrix: QtyMatrix,
  pending: QtyMatrix,
  rows: readonly WithId[],
  columns: readonly WithId[],
): QtyMatrix => rows.reduce((filled, row) => fillRowToPending(filled, pending, row.id, columns), matrix);
