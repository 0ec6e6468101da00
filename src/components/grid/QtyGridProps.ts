import type { QtyMatrix } from '@/components/values/QtyMatrix';
import type { AxisItem } from './axis';

export type QtyGridProps = {
  rows: AxisItem<number>[];
  columns: AxisItem<number>[];
  /** The owner's quantities by `matrixKey`. */
  qty: QtyMatrix;
  /** Told after every keystroke: a number above 0, or nothing. The owner may store another one. */
  onChange: (rowId: number, columnId: number, qty: number | undefined) => void;
  /** Stands over the row names. */
  corner?: string;
  /** Stands over the sums of the rows. */
  rowTotalLabel?: string;
  /** Stands beside the sums of the columns. */
  totalLabel?: string;
  /** Stands for a sum of 0. */
  zeroTotal?: string;
  /** Shown in empty cells. */
  hints?: QtyMatrix;
  /** A cell with less than its minimum is marked. */
  minimums?: QtyMatrix;
  /** A cell takes no more than its maximum. */
  maximums?: QtyMatrix;
  /** Other than whole numbers count too. */
  takesFractions?: boolean;
  /** A short line under a cell. */
  notes?: Record<string, string>;
  /** The cells that take input; all of them by default. */
  editableKeys?: ReadonlySet<string>;
  disabled?: boolean;
  /** Gives every row a button that fills it. */
  onFillRow?: (rowId: number) => void;
  showSummary?: boolean;
  /** Keeps the row names in place while the columns scroll. */
  keepNamesInView?: boolean;
  /**
   * Draws a frame, with the sum and the button of each row under its name. Only cells with a hint take
   * input, and `onChange` is told when one is left.
   */
  isFramed?: boolean;
  /** Gives a framed grid a button that fills all rows. */
  onFillAll?: () => void;
};
