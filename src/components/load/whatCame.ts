import { errorText, isUnanswered } from '@/services/http';

type Asked<T> = { [Name in keyof T]: Promise<T[Name]> };
type Came<T> = { [Name in keyof T]?: NonNullable<T[Name]> };

/** Thrown when only a part of what was asked for has come: that is shown, and all can be asked for again. */
export class Incomplete<T> extends Error {
  constructor(
    readonly value: T,
    reason: unknown,
  ) {
    super(errorText(reason));
  }
}

/**
 * The answers by name. What failed or came empty is left out, so that an earlier answer stays in its place. It is
 * incomplete when one got lost; what a server refuses somebody, it will refuse him again.
 */
export async function whatCame<T extends object>(asked: Asked<T>, held?: Came<T>): Promise<Came<T>> {
  const lost: unknown[] = [];
  const answers = Object.entries<Promise<unknown>>(asked).map(async ([name, answer]) => [
    name,
    await answer.catch(error => {
      if (isUnanswered(error)) lost.push(error);
    }),
  ]);
  const came = (await Promise.all(answers)).filter(([, value]) => value !== undefined && value !== null);
  const value = { ...held, ...Object.fromEntries(came) };
  if (lost.length) throw new Incomplete(value, lost[0]);
  return value;
}
