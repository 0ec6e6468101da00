type WithId = { id: number };

/** The ticked ids in the order of ticking, without those of pieces that others took away meanwhile. */
export function stillThere(ids: readonly number[], pieces: readonly WithId[]) {
  const present = new Set(pieces.map(({ id }) => id));
  return ids.filter(id => present.has(id));
}

/** A piece that is ticked anew goes to the end. */
export const toggled = (ids: readonly number[], id: number) =>
  ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id];
