import { DLError, isCancel, NetErrorType } from './DLError';
import type { ApiReply } from './types';

/** Servers write null for what a record does not have. To the app it is missing, so that defaults stand in. */
function withoutNulls(data: unknown) {
  if (typeof data !== 'object') return;
  const fields = data as { [name: string]: unknown };
  for (const name in fields) {
    if (fields[name] === null) fields[name] = undefined;
    else withoutNulls(fields[name]);
  }
}

/** The reply's data; throws the server's text unless the reply reports success. */
export function dataOf<T>(reply: ApiReply<T>): T {
  // A web page or an empty body arrives here as well: whoever sent it, it was not the server.
  if (typeof reply?.code !== 'number') throw new DLError('', { type: NetErrorType.UnknownError });
  if (reply.code !== 0) throw DLError.ofReply(reply);
  withoutNulls(reply.data);
  return reply.data as T;
}

/**
 * Some servers refuse with an HTTP status of their own. Without a word, a name or a number for what is wrong, it may
 * come from anybody on the way.
 */
export const isRefusal = (response?: { status: number; data?: Partial<ApiReply> }) => {
  const { status = 0, data } = response ?? {};
  return status >= 400 && status < 500 && !!(data?.msg || data?.msgId || (data?.code ?? 0) < 0);
};

const withoutAnswer: (string | undefined)[] = [
  NetErrorType.NotInternet,
  NetErrorType.TimeOut,
  NetErrorType.HttpError,
  NetErrorType.UnknownError,
];

/** Whether nobody knows what became of the request: the server may have done what it was asked for. */
export const isUnanswered = (error: unknown) =>
  error instanceof DLError && withoutAnswer.includes(error.type);

/** What to tell the user about a failure; empty when there is nothing to tell. */
export function errorText(error: unknown, fallback = ''): string {
  if (isCancel(error)) return '';
  // The words of a programming error help nobody.
  if (error instanceof TypeError) return fallback;
  return (error instanceof Error && error.message) || fallback;
}
