import type { ColorNames, SizeNames } from '@/api/records';
import type { OpenLine } from '@/components/editor/openLines';
import { colorText, gridOf, sizeText } from '@/components/grid/axis';
import { countingQty, matrixKey, type QtyMatrix } from '@/components/values/QtyMatrix';
import { qtyOf } from '@/components/values/quantity';

/** One colour and size of an order, of which there is one line. */
export type SkuLine = ColorNames & SizeNames;

export const keyOf = ({ colorId, sizeId }: Pick<SkuLine, 'colorId' | 'sizeId'>) => matrixKey(colorId, sizeId);

const byCell = <Line extends SkuLine>(lines: readonly Line[]) =>
  new Map(lines.map(line => [keyOf(line), line]));

/** The lines of an order as a grid of colours and sizes, which stand in the order of their first lines. */
export function skuCells<Line extends SkuLine>(lines: readonly Line[] = []) {
  const { rows, columns } = gridOf(lines, line => ({
    row: { id: line.colorId, name: colorText(line), hex: line.colorHex || undefined },
    column: { id: line.sizeId, name: sizeText(line) },
    qty: 0,
  }));
  return { rows, columns, lineAt: byCell(lines) };
}

/** One quantity of each line by its cell; cells without any are left out. */
export function skuQty<Line extends SkuLine>(lines: readonly Line[] = [], read: (line: Line) => unknown) {
  const qty: QtyMatrix = {};
  for (const line of lines) {
    const counted = countingQty(qtyOf(read(line)));
    if (counted) qty[keyOf(line)] = counted;
  }
  return qty;
}

/** The lines into whose cells something has been entered. */
export const enteredLines = <Line extends SkuLine>(lines: readonly Line[], qty: QtyMatrix) =>
  [...byCell(lines)]
    .map(([cell, line]) => ({ ...line, entered: countingQty(qty[cell]) }))
    .filter(({ entered }) => entered > 0);

/**
 * What is entered for each colour and size, beside how much of it is still to go out or to come back. More than that
 * may go and come.
 */
export const openCells = <Line extends SkuLine>(
  lines: readonly Line[] = [],
  qty: QtyMatrix,
  readOpen: (line: Line) => unknown,
): OpenLine[] =>
  lines.map(line => ({
    key: keyOf(line),
    name: `${colorText(line)} ${sizeText(line)}`,
    open: qtyOf(readOpen(line)),
    entered: countingQty(qty[keyOf(line)]),
    // What the server does not tell counts as 0, whatever goes out.
    goesBelowZero: readOpen(line) != null,
  }));
