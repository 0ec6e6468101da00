import { type ApiReply, dataOf } from '@/services/http';

/** What an API class may hand over: the reply as it came, or what was taken out of it. */
export type Answer<T> = ApiReply<T> | T;

// A web page or an empty body comes as text. Records may have a `code` of their own, but no number.
const isReply = (answer: unknown) =>
  typeof answer === 'string' || typeof (answer as ApiReply | undefined)?.code === 'number';

/** The data of an answer; throws when the server reports a failure. */
export const unwrap = <T>(answer: Answer<T>) =>
  isReply(answer) ? dataOf(answer as ApiReply<T>) : (answer as T);

/** As `unwrap`, for answers that are worth nothing without data. */
export function unwrapRequired<T>(answer: Answer<T>): NonNullable<T> {
  const value = unwrap(answer);
  if (value === undefined || value === null) throw new Error();
  return value;
}
