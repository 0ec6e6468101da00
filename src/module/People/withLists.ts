/**
 * A record that a form saves as a whole. Lists that the reply does not name, the first of which is needed, are
 * those that were known before: saved as empty ones they would be gone. Without any the record has not been read.
 */
export function withLists<Saved extends object>(
  read: Saved,
  known: Saved | undefined,
  ...lists: (keyof Saved)[]
): Saved {
  const [needed] = lists;
  if (!read || read[needed]) return read;
  if (!known?.[needed]) throw new Error();
  return { ...read, ...Object.fromEntries(lists.map(list => [list, known[list]])) };
}
