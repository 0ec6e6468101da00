// For tests that tell random stories. One that fails prints itself and its number.

/** `STORY=17` tells a single one again, `STORIES=10000` finds what is rare. */
export const storyNumbers = (usual: number) =>
  process.env.STORY
    ? [Number(process.env.STORY)]
    : Array.from({ length: Number(process.env.STORIES ?? usual) }, (_, at) => at + 1);

/** Milliseconds that all of them may take: where many are told, the limit of a usual test comes too early. */
export const storyTime = 30_000 + 100 * Number(process.env.STORIES ?? 0);

export type Dice = ReturnType<typeof dice>;

/** The same numbers for the same story. */
export function dice(story: number) {
  let state = story * 2654435761;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const upTo = (most: number) => Math.floor(next() * most);
  return { upTo, oneOf: <T>(list: readonly T[]) => list[upTo(list.length)] };
}
