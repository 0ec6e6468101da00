import { Refusal } from './domain.ts';
import type { Answer } from './http.ts';

/** Runs an endpoint and puts what it returns, or refuses, into the envelope of every reply. */
export function envelope(work: () => unknown): Answer {
  try {
    return { body: { code: 0, msg: '', data: work() } };
  } catch (error) {
    if (error instanceof Refusal) {
      return { body: { code: error.code, msg: error.message, msgId: error.msgId } };
    }
    console.error(error);
    return { status: 500, body: { code: 500, msg: '服务器内部错误' } };
  }
}
