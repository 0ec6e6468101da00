import { type Ctx, type Handler, refuse } from './domain.ts';

const isNumber = (field: string) =>
  /(Id|Qty|Price|Amount|Rate|Count|Num)$|^(id|quantity|price|ver|disorder|sequence|sortOrder)$/.test(field);

/** Numbers may arrive as text; null and the empty text mean that a field is emptied. */
function clean(field: string, value: unknown, title = field): unknown {
  if (value === undefined || value === null || value === '') return undefined;
  if (Array.isArray(value)) return value.map(line => clean('', line, title));
  if (typeof value === 'object') {
    return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, clean(name, part)]));
  }
  if (!isNumber(field) || typeof value === 'number') return value;
  return Number.isNaN(Number(value)) ? refuse(1, `${title}不正确`) : Number(value);
}

const isMissing = (value: unknown) => value === undefined || (Array.isArray(value) && value.length === 0);

function read(c: Ctx, needed: Record<string, string>, others: string, whole: boolean) {
  const { method, query, known } = c.request;
  const sent = (method === 'GET' ? query : c.request.body) as Record<string, unknown>;
  const fields: Record<string, unknown> = {};
  const all = [...Object.keys(needed), ...others.split(' ')].filter(Boolean);
  for (const field of all) known.add(field.replace('?', ''));
  for (const field of all) {
    const name = field.replace('?', '');
    const value = (field.startsWith('?') ? query : sent)[name];
    if (whole || value !== undefined) fields[name] = clean(name, value, needed[field]);
    if (needed[field] && name in fields && isMissing(fields[name])) refuse(1, `请填写${needed[field]}`);
  }
  return fields;
}

/**
 * An endpoint that takes a whole form: `c.body` holds every field named here, undefined when not sent, and no other.
 * The needed ones come with the name that a refusal gives them; the others are separated by blanks.
 * A GET reads its query; "?type" is a query field of any other method.
 */
export const sends =
  (needed: Record<string, string>, others: string, handler: Handler): Handler =>
  c =>
    handler({ ...c, body: read(c, needed, others, true) });

/** The same for changes of master data: `c.body` holds only what was sent, and a needed field can't be emptied. */
export const patches =
  (needed: Record<string, string>, others: string, handler: Handler): Handler =>
  c =>
    handler({ ...c, body: read(c, needed, others, false) });
