import { type Ctx, type Handler, refuse } from './domain.ts';
import { checkLink } from './links.ts';

interface Fields {
  needed: Needed;
  others: string;
}

/** A form within the form, or the lines of a document: what each needs and what else it may say. */
interface Part extends Fields {
  /** Missing when the form may come without it. */
  title?: string;
  isList: boolean;
}

/** What a form can't do without, by the names that refusals give it. */
type Needed = Record<string, string | Part>;

export const part = (title: string, needed: Needed, others: string): Part => {
  return { title, needed, others, isList: false };
};

export const lines = (title: string, needed: Needed, others = ''): Part => {
  return { title, needed, others, isList: true };
};

/** Lines that a form may come without. */
export const someLines = (needed: Needed, others: string): Part => ({ needed, others, isList: true });

const TITLES: Record<string, string> = { unitPrice: '单价', price: '价格', conversionRate: '换算比例' };

const NUMBERS = 'quantity price ver disorder sequence sortOrder transferPerson receivedBy'.split(' ');

const isNumber = (name: string) =>
  /(id|Id|Qty|Price|Amount|Rate|Count|Num)$/.test(name) || NUMBERS.includes(name);

/** What was counted or paid for. Books can be below zero, and cloth can grow in the wash. */
const isAmount = (name: string) =>
  /(Qty|Price|Amount)$|^(quantity|price|conversionRate)$/.test(name) && name !== 'bookQty';

const isDay = (name: string) => /(Date|date)$|^(billTime|birthday)$/.test(name);

const titleOf = (name: string) => TITLES[name] ?? (isDay(name) ? '日期' : name);

const isRealDay = (value: unknown) => {
  const [day] = String(value).split(/[T ]/);
  return /^\d{4}-\d\d-\d\d$/.test(day) && new Date(`${day}T00:00Z`).toJSON()?.startsWith(day);
};

/** Numbers may arrive as text; null and the empty text mean that a field is emptied. */
function clean(c: Ctx, name: string, value: unknown, title = titleOf(name)): unknown {
  const isIds = Array.isArray(value) && /ids$/i.test(name);
  if (isIds) return value.map(id => clean(c, name.slice(0, -1), id, title));
  if (value === undefined || value === null || value === '') return undefined;
  if (isDay(name) && !isRealDay(value)) refuse(1, `${title}不正确`);
  if (!isNumber(name)) return value;
  const number = typeof value === 'string' ? Number(value) : value;
  if (!Number.isFinite(number) || (isAmount(name) && Number(number) < 0)) refuse(1, `${title}不正确`);
  checkLink(c, name, number);
  return number;
}

function readPart(c: Ctx, sent: unknown, rule: Part, path: string): unknown {
  if (sent === undefined || sent === null || sent === '') return undefined;
  const all = rule.isList ? sent : [sent];
  if (!Array.isArray(all) || all.some(one => typeof one !== 'object'))
    refuse(1, `${rule.title ?? path}不正确`);
  const read = all.map(one => readFields(c, one ?? {}, rule, true, `${path}.`));
  return rule.isList ? read : read[0];
}

const isMissing = (value: unknown) => value === undefined || (Array.isArray(value) && value.length === 0);

function readFields(c: Ctx, sent: Record<string, unknown>, rule: Fields, whole: boolean, path = '') {
  const { query, known } = c.request;
  const fields: Record<string, unknown> = {};
  const all = [...Object.keys(rule.needed), ...rule.others.split(' ')].filter(Boolean);
  for (const field of all) known.add(path + field.replace(/\W/, ''));
  for (const field of all) {
    const name = field.replace(/\W/, '');
    const value = (field.startsWith('?') ? query : sent)[name];
    if (!whole && value === undefined) continue;
    const needed = rule.needed[field];
    if (typeof needed === 'object') fields[name] = readPart(c, value, needed, path + name);
    else fields[name] = clean(c, name, value, needed);
    const title = typeof needed === 'object' ? needed.title : needed;
    if (title && isMissing(fields[name])) refuse(1, `请填写${title}`);
    if (field.startsWith('>') && Number(fields[name]) <= 0) refuse(1, `${title}必须大于0`);
  }
  return fields;
}

const form = (whole: boolean) => (needed: Needed, others: string, handler: Handler) => (c: Ctx) => {
  const { method, query, body } = c.request;
  const sent = (method === 'GET' ? query : body) as Record<string, unknown>;
  return handler({ ...c, body: readFields(c, sent, { needed, others }, whole) });
};

/**
 * An endpoint that takes a whole form: `c.body` holds every field named here, undefined when not sent, and no other.
 * The needed ones come with the name that a refusal gives them, or as `lines` or a `part`; the others are separated by blanks.
 * A GET reads its query; "?type" is a query field of any other method, ">quantity" a number that can't be 0.
 */
export const sends = form(true);

/** The same for changes of master data: `c.body` holds only what was sent, and a needed field can't be emptied. */
export const patches = form(false);
