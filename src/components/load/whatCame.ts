type Asked<T> = { [Name in keyof T]: Promise<T[Name]> };
type Came<T> = { [Name in keyof T]?: NonNullable<T[Name]> };

/** The answers by name. What failed or came empty is left out, so that an earlier answer stays in its place. */
export async function whatCame<T extends object>(asked: Asked<T>): Promise<Came<T>> {
  const answers = Object.entries<Promise<unknown>>(asked).map(async ([name, answer]) => [
    name,
    await answer.catch(() => undefined),
  ]);
  const came = (await Promise.all(answers)).filter(([, value]) => value !== undefined && value !== null);
  return Object.fromEntries(came);
}
