/**
 * A record that a form saves as a whole. Lists that the reply does not name, the first of which tells it, are those
 * that were known before: saved as empty ones they would be gone. Where nobody has named any, it has none.
 */
export function withLists<Saved extends object>(
  read: Saved,
  known: Saved | undefined,
  ...lists: (keyof Saved)[]
): Saved {
  const [first] = lists;
  if (!read || read[first] || !known?.[first]) return read;
  return { ...read, ...Object.fromEntries(lists.map(list => [list, known[list]])) };
}
