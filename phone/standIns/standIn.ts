/** What the app has asked the phone for, and nothing here stands in for. */
export const missing = new Set<string>();

/** A part of the phone: its own answers, and functions that do nothing. */
export function standIn(name: string, own: object = {}, idle = ''): object {
  for (const method of idle.split(/\s+/)) Object.assign(own, { [method]: () => undefined });
  const get = (_: object, part: string | symbol) => {
    if (!(part in own) && typeof part === 'string') missing.add(`${name}.${part}`);
    return Reflect.get(own, part);
  };
  return new Proxy(own, { get });
}

/** One that also tells what never changes. */
export const constants = (name: string, values: object, idle?: string) =>
  standIn(name, { getConstants: () => values }, idle);

/** Gives the same answer whatever it is asked. */
export const indifferent = (answer: (question: string) => unknown = () => undefined) =>
  new Proxy({}, { get: (_, name) => () => answer(String(name)) });
