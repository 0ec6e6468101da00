import type { ColorNames, SizeNames } from '@/api/records';
import { clean } from '@/components/values/number';
import { countingQty, matrixKey, type QtyMatrix } from '@/components/values/QtyMatrix';

/** One colour or one size; a colour with a `hex` shows it. */
export type AxisItem<Id extends number | string = number | string> = { id: Id; name: string; hex?: string };

/** What a colour is called that may come without a name. Goods without any have the id 0 there. */
export const colorText = ({ colorName, colorCode, colorId }: Partial<ColorNames>) =>
  String(colorName || colorCode || colorId || '-');

export const sizeText = ({ sizeName, sizeCode, sizeId }: Partial<SizeNames>) =>
  String(sizeName || sizeCode || sizeId || '-');

type Entry<Id extends number | string> = { row: AxisItem<Id>; column: AxisItem<Id>; qty: number };

/** Sorts a record's lines into a grid; rows and columns stand in the order of their first line. */
export function gridOf<Line, Id extends number | string>(
  lines: readonly Line[],
  read: (line: Line) => Entry<Id>,
) {
  const rows = new Map<string, AxisItem<Id>>();
  const columns = new Map<string, AxisItem<Id>>();
  const qty: QtyMatrix = {};
  for (const line of lines) {
    const entry = read(line);
    const key = matrixKey(entry.row.id, entry.column.id);
    if (!rows.has(String(entry.row.id))) rows.set(String(entry.row.id), entry.row);
    if (!columns.has(String(entry.column.id))) columns.set(String(entry.column.id), entry.column);
    qty[key] = clean((qty[key] ?? 0) + countingQty(entry.qty));
  }
  return { rows: [...rows.values()], columns: [...columns.values()], qty };
}
