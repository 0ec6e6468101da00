import { countingQty, matrixKey, type QtyMatrix } from '@/components/values/QtyMatrix';
import type { AxisItem } from './axis';

type Grid<Id extends number | string> = { rows: readonly AxisItem<Id>[]; columns: readonly AxisItem<Id>[] };

/**
 * The way back from `gridOf`: makes a line, or several, of each cell with a quantity. They stand in the
 * order of the rows, then of the columns.
 */
export const linesOf = <Id extends number | string, Line>(
  { rows, columns }: Grid<Id>,
  qty: QtyMatrix,
  make: (row: AxisItem<Id>, column: AxisItem<Id>, qty: number) => Line | Line[],
): Line[] =>
  rows.flatMap(row =>
    columns.flatMap(column => {
      const entered = countingQty(qty[matrixKey(row.id, column.id)]);
      return entered ? make(row, column, entered) : [];
    }),
  );
