export type Paging = { pageNo?: number; pageSize?: number };

export type SortEntry = { field: string; direction: 'asc' | 'desc' };
export type OrderBy = string | SortEntry | SortEntry[];

/** The usual order of factories. */
export const newestFirst: SortEntry[] = [
  { field: 'updated_date', direction: 'desc' },
  { field: 'created_date', direction: 'desc' },
];

/** Request option: the parameters travel as a JSON body. */
export const json = { jsonBody: true };

/** The same, where a success without data is a failure: nothing was saved, or it does not say that there are no rows. */
export const jsonWithData = { ...json, needsData: true };

const fieldsWhere =
  (isSent: (value: unknown) => boolean) =>
  <T extends object, K extends keyof T>(query: T, ...names: K[]) =>
    Object.fromEntries(names.filter(name => isSent(query[name])).map(name => [name, query[name]])) as Partial<
      Pick<T, K>
    >;

/** The named fields that the caller gave, null included. */
export const ifGiven = fieldsWhere(value => value !== undefined);

/** The named fields that have a value, 0 and false included. */
export const ifSet = fieldsWhere(value => value !== undefined && value !== null);

/** The named fields that narrow a search: no empty text, 0 or false. */
export const ifFilled = fieldsWhere(Boolean);

/** Page number and size, which travel in the query string beside a JSON body. */
export function pageOf(paging: Paging) {
  const urlParams = ifFilled(paging, 'pageNo', 'pageSize');
  return Object.keys(urlParams).length > 0 ? { urlParams } : {};
}

/** A query with its page in the query string and everything else in the body. */
export function paged<T extends Paging>({ pageNo, pageSize, ...filters }: T) {
  return { ...filters, ...pageOf({ pageNo, pageSize }) };
}

/** A search by one field: Chinese characters are looked for in names, everything else in codes. */
export function codeOrName(keyword = ''): { nameLike?: string; codeLike?: string } {
  const text = keyword.trim();
  if (!text) return {};
  return /[\u4e00-\u9fa5]/.test(text) ? { nameLike: text } : { codeLike: text };
}
