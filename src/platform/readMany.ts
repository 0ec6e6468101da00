/**
 * Reads several keys side by side. A key that cannot be read counts as missing, so that
 * start-up always comes to an end.
 */
export async function readMany<Key extends string>(read: (key: Key) => Promise<string | null>, keys: Key[]) {
  const entries = await Promise.all(keys.map(async key => [key, await read(key).catch(() => null)] as const));
  return Object.fromEntries(entries) as Record<Key, string | null>;
}
