/*
 * Groups the progress rows of a process by colour and adds up each group, for the blocks of the
 * sheet.
 */
import type { ProcessProgressRow } from '@/api/ProductionOrder';
import { groupBy } from '@/components/values/groupBy';
import { sumQty } from '@/components/values/quantity';

/**
 * Sizes planned at 100 and 50 give a plan of 150. Rows without a colour name share one entry.
 */
export type ColorProgress = {
  colorName: string;
  plan: number;
  completed: number;
  sizes: ProcessProgressRow[];
};

/** The sizes of each colour, in the order of the rows. */
export const progressByColor = (rows: readonly ProcessProgressRow[]): ColorProgress[] =>
  groupBy(rows, ({ colorName }) => colorName || '(未命名)').map(([colorName, sizes]) => ({
    colorName,
    plan: sumQty(sizes, ({ planQty }) => planQty),
    completed: sumQty(sizes, ({ completedQty }) => completedQty),
    sizes,
  }));
