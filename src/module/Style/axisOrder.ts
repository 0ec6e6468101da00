import type { StyleAxisItem } from '@/api/Style';

type Ordered = Pick<StyleAxisItem, 'id'> & { disorder?: number | null };

/** The order in which colours and sizes are shown and sent. */
export const sortMatrixAxesByDisorder = <T extends Ordered>(items: readonly T[] = []): T[] =>
  [...items].sort((a, b) => (a.disorder ?? 0) - (b.disorder ?? 0) || a.id - b.id);

/** Colours or sizes as a style keeps them. */
export const axisToSidCsv = (items: readonly StyleAxisItem[]) =>
  sortMatrixAxesByDisorder(items)
    .map(({ sid }) => sid)
    .join(',');
