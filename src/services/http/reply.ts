import { DLError, isCancel } from './DLError';
import type { ApiReply } from './types';

/** The reply's data; throws the server's text unless the reply reports success. */
export function dataOf<T>(reply: ApiReply<T>): T {
  // A web page or an empty body arrives here as well.
  if (reply?.code !== 0) throw DLError.ofReply(reply);
  return reply.data as T;
}

/** What to tell the user about a failure; empty when there is nothing to tell. */
export function errorText(error: unknown, fallback = ''): string {
  if (isCancel(error)) return '';
  // The words of a programming error help nobody.
  if (error instanceof TypeError) return fallback;
  return (error instanceof Error && error.message) || fallback;
}
