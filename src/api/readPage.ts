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

export function readPage<T>(data: PageData<T> | null | undefined): Page<T> {
  const rows = data?.rows ?? data?.list ?? data?.records;
  return {
    rows: Array.isArray(rows) ? rows : [],
    total: Number(data?.count ?? data?.total) || 0,
  };
}
