import type { Page } from '@/api/readPage';
import { type Id, rowsNotIn } from './pages';

/** The rows of one question, as far as the server has given them. */
export type Reading<T, Extra = unknown> = {
  rows: readonly T[];
  /** How many rows the server has. */
  total: number;
  /** The server's row that is to be read next. Rows that leave the server make those behind move up. */
  next: number;
  hasMore: boolean;
  /** Where among the server's rows the first one to show stands. */
  firstShown: number;
  /** So many pages in a row had none to show. */
  emptyPages: number;
  /** The first page's data, for what it carries beside the rows. */
  firstPage?: Page<T> & Extra;
};

type Rules<T> = {
  pageSize: number;
  idOf: (row: T) => Id | undefined;
  keeps?: (row: T) => boolean;
};

type PageNumber = { pageNo: number; pageSize: number };

export const notRead = {
  rows: [] as readonly never[],
  total: 0,
  next: 0,
  hasMore: false,
  firstShown: 0,
  emptyPages: 0,
};

/** For reading the same rows again: it begins with the first one to show, however many lie before it. */
export const readAgain = <T>({ firstShown, total }: Reading<T>) => ({
  ...notRead,
  next: firstShown,
  firstShown,
  total,
});

/** So many rows at once still arrive on a slow line. */
const MOST_ROWS = 200;

const endOf = ({ pageNo, pageSize }: PageNumber) => pageNo * pageSize;

/**
 * The page that holds row `next` and reaches furthest towards row `end`. It may be as large as several pages of
 * the list, but the server counts pages of any size from its first row.
 */
export function pageFor(next: number, end: number, listPage: number): PageNumber {
  const pageOf = (pageSize: number) => ({ pageNo: Math.floor(next / pageSize) + 1, pageSize });
  let page = pageOf(listPage);
  for (let size = listPage * 2; size <= MOST_ROWS && endOf(page) < end; size += listPage)
    if (endOf(pageOf(size)) > endOf(page)) page = pageOf(size);
  return page;
}

/** Adds the rows of a page that has arrived, unless some before it have moved up and were not read. */
export function addPage<T, Extra>(
  held: Reading<T, Extra>,
  { pageNo, pageSize }: PageNumber,
  page: Page<T> & Extra,
  { idOf, keeps = () => true, ...list }: Rules<T>,
): Reading<T, Extra> {
  const start = (pageNo - 1) * pageSize;
  const next = Math.max(0, held.next - Math.max(0, held.total - (page.total || held.total)));
  if (start > next) return { ...held, next, total: page.total ?? held.total, hasMore: true };

  const added = rowsNotIn(held.rows, page.rows, idOf);
  const shown = held.rows.some(keeps) ? -1 : page.rows.findIndex(keeps);
  const rows = [...held.rows, ...added];
  const total = page.total || rows.length;
  // A server may give fewer rows than it was asked for.
  const isWhole = page.rows.length >= pageSize || start + page.rows.length >= total;
  const given = isWhole ? pageSize : Math.floor(page.rows.length / list.pageSize) * list.pageSize;
  const end = start + Math.max(list.pageSize, given);
  return {
    rows,
    total,
    next: end,
    // The app may show several rows for one of the server's.
    hasMore: end < total || (rows.length < total && added.length > 0),
    firstShown: shown < 0 ? held.firstShown : start + shown,
    emptyPages: added.some(keeps) ? 0 : held.emptyPages + 1,
    firstPage: held.firstPage ?? page,
  };
}
