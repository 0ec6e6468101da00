/** One page of a list. The endpoints do not agree on the names of its members. */
export interface PageData<T> {
  rows?: T[] | null;
  list?: T[] | null;
  records?: T[] | null;
  count?: number | null;
  total?: number | null;
}

export interface Page<T> {
  rows: T[];
  total: number;
}

/** A success without a page fails: it does not say that there are no rows. */
export function readPage<T>(data: PageData<T> | null | undefined): Page<T> {
  if (!data) throw new Error();
  const rows = data.rows ?? data.list ?? data.records;
  return {
    rows: Array.isArray(rows) ? rows : [],
    total: Number(data.count ?? data.total) || 0,
  };
}

type PageNumber = { pageNo: number; pageSize: number };

/** The rows of all pages, asked for one after the other; `hasEnough` ends that early. */
export async function readAllPages<T>(
  ask: (page: PageNumber) => Promise<PageData<T> | null | undefined>,
  pageSize: number,
  hasEnough: (rows: readonly T[]) => boolean = () => false,
) {
  const all: T[] = [];
  for (let pageNo = 1; ; pageNo++) {
    const page = await ask({ pageNo, pageSize });
    // A reply with neither rows nor their number does not say that there are none.
    if (!page || Object.values(page).every(value => (value ?? null) === null)) throw new Error();
    const { rows, total } = readPage(page);
    all.push(...rows);
    if (rows.length === 0 || all.length >= total || hasEnough(all)) return all;
  }
}

/** One page of rows that the device holds, as for a picker. */
export const pageAmong = <T>(rows: readonly T[], { pageNo, pageSize }: PageNumber): Page<T> => ({
  rows: rows.slice((pageNo - 1) * pageSize, pageNo * pageSize),
  total: rows.length,
});
