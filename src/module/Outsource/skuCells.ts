import type { ColorNames, SizeNames } from '@/api/records';
import type { OpenLine } from '@/components/editor/openLines';
import { gridOf } from '@/components/grid/axis';
import { countingQty, matrixKey, type QtyMatrix } from '@/components/values/QtyMatrix';
import { qtyOf } from '@/components/values/quantity';

/** One colour and size of an order, of which there is one line. */
export type SkuLine = ColorNames & SizeNames;

export const keyOf = ({ colorId, sizeId }: Pick<SkuLine, 'colorId' | 'sizeId'>) => matrixKey(colorId, sizeId);

/** A colour or size without a name is told from others by its code or id, wherever pieces of it are entered. */
export const named = <Line extends SkuLine>(line: Line) => ({
  ...line,
  colorName: line.colorName || line.colorCode || String(line.colorId),
  sizeName: line.sizeName || line.sizeCode || String(line.sizeId),
});

const byCell = <Line extends SkuLine>(lines: readonly Line[]) =>
  new Map(lines.map(line => [keyOf(line), line]));

/** The lines of an order as a grid of colours and sizes, which stand in the order of their first lines. */
export function skuCells<Line extends SkuLine>(lines: readonly Line[] = []) {
  const { rows, columns } = gridOf(lines, ({ colorId, colorName, colorHex, sizeId, sizeName }) => ({
    row: { id: colorId, name: colorName || '-', hex: colorHex || undefined },
    column: { id: sizeId, name: sizeName || '-' },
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
  lines.map(named).map(line => ({
    key: keyOf(line),
    name: `${line.colorName} ${line.sizeName}`,
    open: qtyOf(readOpen(line)),
    entered: countingQty(qty[keyOf(line)]),
    // What the server does not tell counts as 0, whatever goes out.
    goesBelowZero: readOpen(line) != null,
  }));
