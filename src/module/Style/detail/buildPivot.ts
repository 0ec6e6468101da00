import type { StyleSizeSpecRow } from '@/api/Style';

export type SizeSpecPivotRow = {
  positionName: string;
  /** By size. */
  values: Map<string, StyleSizeSpecRow['measureValue']>;
  measureMethod: string;
  tolerance: string;
  grading: string;
  rowOrder: number;
};

/** Turns single measurements into a table of positions against sizes. */
export function buildPivot(specs: readonly StyleSizeSpecRow[] = []) {
  const sizes = new Map<string, number>();
  const rows = new Map<string, SizeSpecPivotRow>();
  for (const [at, spec] of specs.entries()) {
    const size = spec.sizeName?.trim() ?? '';
    const positionName = spec.positionName?.trim() ?? '';
    if (size && !sizes.has(size)) sizes.set(size, spec.colOrder ?? at);
    if (!positionName) continue;
    const row = rows.get(positionName) ?? {
      positionName,
      values: new Map(),
      measureMethod: '',
      tolerance: '',
      grading: '',
      rowOrder: spec.rowOrder ?? at,
    };
    rows.set(positionName, row);
    if (size) row.values.set(size, spec.measureValue);
    row.measureMethod ||= spec.extraCol1 ?? '';
    row.tolerance ||= spec.tolerance || spec.toleranceRange || '';
    row.grading ||= spec.extraCol2 ?? '';
  }
  return {
    sizeColumns: [...sizes].sort(([, a], [, b]) => a - b).map(([size]) => size),
    rows: [...rows.values()].sort((a, b) => a.rowOrder - b.rowOrder),
  };
}
