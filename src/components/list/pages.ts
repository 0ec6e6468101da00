import type { Page } from '@/api/readPage';
import type { LoadingOptions } from '@/components/load/Loading';

export type Id = number | string;

/** What a page function is asked for. The names are the server's, so that they can be passed on as they are. */
export type PageQuery = {
  pageNo: number;
  pageSize: number;
  /** Without blanks around it; missing when there is nothing to search for. */
  keyword?: string;
};

export type PageAnswer<T, Extra = unknown> = Page<T> & Extra;

export type PagedListOptions<T> = LoadingOptions & {
  pageSize?: number;
  /** What tells rows apart; their `id`, unless given. */
  idOf?: (row: T) => Id | undefined;
  /** Called with the rows of each page that arrives. */
  onRows?: (rows: readonly T[]) => void;
  /** Which of the server's rows the list shows, where the server itself cannot tell. */
  keeps?: (row: T) => boolean;
  /** For rows that are shown together, as on one card: the last group waits until all of it has been read. */
  groupOf?: (row: T) => string;
};

/** The rows that are not held yet. Rows without an id are all new. */
export function rowsNotIn<T>(held: readonly T[], rows: readonly T[], idOf: (row: T) => Id | undefined) {
  const ids = new Set(held.map(idOf));
  return rows.filter(row => {
    const id = idOf(row) ?? undefined;
    return id === undefined || (!ids.has(id) && ids.add(id));
  });
}

/** Leaves out the group that the rows end with, unless it began before others. */
export function withoutOpenGroup<T>(rows: readonly T[], groupOf: (row: T) => string) {
  const group = rows.length ? groupOf(rows[rows.length - 1]) : undefined;
  const start = rows.findIndex(row => groupOf(row) === group);
  return rows.slice(start).every(row => groupOf(row) === group) ? rows.slice(0, Math.max(0, start)) : rows;
}
