import type { ScheduleSourceLineVO } from '@/api/ScheduleVO';
import type { StyleColorSize, StyleColorSizes } from '@/api/Style';
import type { OpenLine } from '@/components/editor/openLines';
import { type AxisItem, gridOf } from '@/components/grid/axis';
import { linesOf } from '@/components/grid/linesOf';
import { clean } from '@/components/values/number';
import { matrixKey, type QtyMatrix } from '@/components/values/QtyMatrix';

type Line = Pick<
  ScheduleSourceLineVO,
  'salesOrderId' | 'salesOrderLineId' | 'styleColorId' | 'styleColorName' | 'sizeId' | 'sizeName' | 'qty'
>;

/** Stands for the colour or size of lines that have none. */
const NONE = -1;

const colorOf = ({ styleColorId }: Line) => styleColorId ?? NONE;
const sizeOf = ({ sizeId }: Line) => sizeId ?? NONE;

const nameOf = (known: readonly StyleColorSize[] = [], id: number | null) =>
  known.find(({ sid }) => Number(sid) === id)?.name ?? null;

/** The lines with the names of colours and sizes that only their style tells. */
export const withNames = <L extends Line>(lines: readonly L[], { colors, sizes }: StyleColorSizes) =>
  lines.map(line => ({
    ...line,
    styleColorName: line.styleColorName || nameOf(colors, line.styleColorId),
    sizeName: line.sizeName || nameOf(sizes, line.sizeId),
  }));

/** As the style has them; those it does not know come last. */
function inOrderOf(known: readonly StyleColorSize[] = [], items: AxisItem<number>[]) {
  const places = new Map(known.map(({ sid, disorder }) => [Number(sid), disorder]));
  const placeOf = ({ id }: AxisItem<number>) => places.get(id) ?? Number.MAX_SAFE_INTEGER;
  return items.toSorted((a, b) => placeOf(a) - placeOf(b) || a.id - b.id);
}

const cellOf = (line: Line) => ({
  row: { id: colorOf(line), name: line.styleColorName?.trim() || '未配置颜色' },
  column: { id: sizeOf(line), name: line.sizeName?.trim() || '未配置尺码' },
  qty: line.qty,
});

/** What customers have ordered of a style, by colour and size. */
export function gridOfLines(lines: readonly Line[], { colors, sizes }: StyleColorSizes) {
  // The latest line has the current name of a colour.
  const { rows, columns, qty } = gridOf(lines.toReversed(), cellOf);
  return { rows: inOrderOf(colors, rows), columns: inOrderOf(sizes, columns), qty };
}

/** Spreads each cell's quantity over its lines: the first ones are served first. */
export const spreadOverLines = (lines: readonly Line[], qty: QtyMatrix) =>
  linesOf(gridOf(lines, cellOf), qty, (color, size, planned) => {
    let rest = planned;
    const ordered = lines.filter(line => colorOf(line) === color.id && sizeOf(line) === size.id);
    return ordered.flatMap(({ salesOrderId, salesOrderLineId, qty: wanted }) => {
      const planQty = Math.min(rest, wanted);
      if (planQty <= 0) return [];
      rest = clean(rest - planQty);
      return { salesOrderId, salesOrderLineId, planQty };
    });
  });

/** What may be scheduled of each colour and size, beside what a schedule takes of it: of each line all or nothing. */
export function openCells(lines: readonly Line[], qty: QtyMatrix): OpenLine[] {
  const scheduled = new Set(spreadOverLines(lines, qty).map(({ salesOrderLineId }) => salesOrderLineId));
  const taken = gridOf(
    lines.filter(({ salesOrderLineId }) => scheduled.has(salesOrderLineId)),
    cellOf,
  );
  const grid = gridOf(lines, cellOf);
  return linesOf(grid, grid.qty, (color, size, open) => {
    const key = matrixKey(color.id, size.id);
    return { key, name: `${color.name} ${size.name}`, open, entered: taken.qty[key] ?? 0 };
  });
}
