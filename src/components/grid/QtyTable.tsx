import {
  colSum,
  countingQty,
  matrixKey,
  type QtyMatrix,
  rowSum,
  sumMatrix,
} from '@/components/values/QtyMatrix';
import type { AxisItem } from './axis';
import { GridTable, GridTotal } from './GridTable';

type Props = {
  rows: AxisItem[];
  columns: AxisItem[];
  qty: QtyMatrix;
  corner?: string;
  /** Names the last row and the last column, which hold the sums. */
  totalLabel: string;
  /** Stands in cells without a quantity. */
  emptyText?: string;
};

/** Quantities to read, with the sums of rows and columns. */
export function QtyTable({ rows, columns, qty, corner, totalLabel, emptyText = '—' }: Props) {
  return (
    <GridTable
      rows={rows}
      columns={columns}
      corner={corner}
      keepNamesInView
      renderCell={(row, column) => countingQty(qty[matrixKey(row.id, column.id)]) || emptyText}
      lastColumn={{
        title: totalLabel,
        renderCell: row => <GridTotal>{rowSum(qty, row.id, columns)}</GridTotal>,
      }}
      footer={{
        title: totalLabel,
        cells: [...columns.map(column => colSum(qty, column.id, rows)), sumMatrix(qty)].map(
          (sum, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the sums are told apart by their column
            <GridTotal key={position}>{sum}</GridTotal>
          ),
        ),
      }}
    />
  );
}
