import { type Ctx, type Handler, NO_RIGHT, type Row, refuse } from './domain.ts';
import { named } from './links.ts';
import { sorted } from './sorting.ts';

type Read = (field: string) => unknown;
type Filter = (read: Read, wanted: unknown) => boolean;
type Show<T> = (row: T, c: Ctx) => object;

const text = (value: unknown) => String(value ?? '').toLowerCase();
const asList = (value: unknown) =>
  (Array.isArray(value) ? value : String(value ?? '').split(',')).map(String);
const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

export const eq =
  (field: string): Filter =>
  (read, wanted) =>
    String(read(field)) === String(wanted);

/** Contained in any of the fields, upper and lower case alike. */
export const like =
  (...fields: string[]): Filter =>
  (read, wanted) =>
    fields.some(field => text(read(field)).includes(text(wanted).trim()));

/** The record's value, or one of its values, is among those asked for. */
export const oneOf =
  (field: string): Filter =>
  (read, wanted) =>
    asList(wanted).some(value => asList(read(field)).includes(value));

/** Days and times; a bare day as upper bound covers the whole day. */
export const from =
  (field: string): Filter =>
  (read, wanted) =>
    moment(read(field)) >= moment(wanted);

export const until =
  (field: string): Filter =>
  (read, wanted) => {
    const value = moment(read(field));
    return value !== '' && value.slice(0, moment(wanted).length) <= moment(wanted);
  };

const moment = (value: unknown) => String(value ?? '').replace('T', ' ');

interface ListOptions {
  /** The names of the rows and of their number in the reply. */
  reply?: 'rows,count' | 'rows,total' | 'rows,count,total' | 'list,total' | 'rows';
  pageNo?: 'pageNo' | 'pageNum';
  /** Figures over all pages, to go beside the rows. */
  totals?: (rows: Read[]) => object;
}

/**
 * A page of the records that match all filters. A filter may name any field of the reply, stored or not.
 * A table comes newest first, a function's records in its own order.
 */
export function list<T extends object = Row>(
  source: string | ((c: Ctx) => readonly T[]),
  filters: Record<string, Filter> = {},
  show: Show<T> = (row, c) => named(c, row),
  { reply = 'rows,count', pageNo = 'pageNo', totals }: ListOptions = {},
): Handler {
  return c => {
    const { method, query, body, known } = c.request;
    const sent = (method === 'GET' ? query : body) as Record<string, unknown>;
    for (const name of [...Object.keys(filters), pageNo, 'pageSize', 'orderBy', 'orderDir']) known.add(name);

    const records =
      typeof source === 'string' ? (c.db.all(source).toReversed() as object[] as T[]) : source(c);
    const wanted = Object.entries(filters).filter(([name]) => !isEmpty(sent[name]));
    const found = records
      .map(row => new Entry(c, row, show))
      .filter(entry => wanted.every(([name, filter]) => filter(entry.read, sent[name])));

    const [rowsName, ...countNames] = reply.split(',');
    const size = Number(query.pageSize) || 20;
    const start = ((Number(query[pageNo]) || 1) - 1) * size;
    const page = sorted(found, entry => entry.read, sent.orderBy, sent.orderDir).slice(start, start + size);
    return {
      [rowsName]: page.map(entry => entry.shown),
      ...Object.fromEntries(countNames.map(name => [name, found.length])),
      ...totals?.(found.map(entry => entry.read)),
    };
  };
}

/** A record in a list. Its whole reply is built only when something in it is asked for. */
class Entry<T extends object> {
  private c: Ctx;
  private row: T;
  private show: Show<T>;
  private names?: object;
  private reply?: object;

  constructor(c: Ctx, row: T, show: Show<T>) {
    this.c = c;
    this.row = row;
    this.show = show;
  }

  get shown() {
    this.reply ??= this.show(this.row, this.c);
    return this.reply;
  }

  read = (field: string) => {
    if (field in this.row) return this.row[field as keyof T];
    this.names ??= named(this.c, this.row);
    if (field in this.names) return this.names[field as keyof object];
    return this.shown[field as keyof object];
  };
}

export const one =
  <T extends Row>(table: string, show: Show<T> = (row, c) => named(c, row)): Handler =>
  c =>
    show(c.db.get<T>(table, c.params.id), c);

/** For administrators only. */
export const admin =
  (handler: Handler): Handler =>
  c =>
    c.user.admin ? handler(c) : refuse(NO_RIGHT, '没有操作权限，请联系管理员');

/** The record, if the caller knows its present state; its `ver` rises even when only a linked record is added. */
export function versioned<T extends Row>(c: Ctx, record: T, ver = 'ver') {
  c.request.known.add(ver);
  const sent = (c.request.body as Record<string, unknown>)[ver];
  if (String(sent) !== String(record.ver)) refuse(-5, '数据已被他人修改，请刷新后重试');
  return c.db.change(record, {});
}

/** Refuses a code or number that another record has. */
export function unique<T extends Row>(
  c: Ctx,
  table: string,
  field: keyof T & string,
  title: string,
  own?: T,
) {
  const taken = c.body[field] && c.db.where<T>(table, field, c.body[field]).some(row => row !== own);
  if (taken) refuse(-7, `${title}已存在`);
}
