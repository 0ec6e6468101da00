import type { SortEntry } from '@/api/query';

/** The order of fabrics and accessories. */
export const latestFirst: SortEntry[] = [{ field: 'id', direction: 'desc' }];

/** What a material is called in questions. */
export const nameOf = ({ code, name }: { code?: string; name?: string }) => code || name || '';
