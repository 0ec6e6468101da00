import { type Ctx, total } from './domain.ts';
import { list } from './routes.ts';
import { sends } from './sends.ts';

const oneDecimal = (value: number) => Math.round(value * 10) / 10;

/** Null when there is nothing to divide by. */
export const percent = (part: number, whole: number) => (whole ? oneDecimal((part / whole) * 100) : null);

export const average = (values: number[]) =>
  values.length > 0 ? oneDecimal(total(values) / values.length) : null;

/** Whether the day lies in the range that the form asks for. */
export const inRange = ({ body }: Ctx, day: string) =>
  day >= (body.dateFrom ?? '') && day <= (body.dateTo ?? '9999');

/** A page of rows, below figures over all of them. `fields` are what it can be narrowed by, besides the days. */
export const report = (fields: string, work: (c: Ctx) => { kpi?: object; rows: object[] }) =>
  sends({}, `dateFrom dateTo ${fields}`, c => {
    const { kpi, rows } = work(c);
    const page = list(() => rows, {}, undefined, { reply: 'rows,total' })(c) as object;
    return kpi ? { kpi, ...page } : page;
  });
