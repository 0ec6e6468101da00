/** What a tap hit; the toolkit's elements answer as the browser's do. */
export type Hit = Pick<Element, 'isConnected' | 'parentElement' | 'textContent' | 'contains'>;

/** How soon, in milliseconds, a tap follows another to be the second of a double tap. */
export const SOON = 300;

let first: { hit: Hit; words: string | null } | undefined;

/** Whether a tap that follows another at once has hit something that only came into the place meanwhile. */
export function isStrayTap(hit: Hit, isRepeated: boolean) {
  if (!isRepeated || !first) {
    first = { hit, words: hit.textContent };
    return false;
  }
  // The second tap may hit a button's icon instead of its label, or the next row of a wheel that turned.
  const around = first.hit.parentElement?.parentElement ?? first.hit;
  // A button that says something else by now is another button.
  return !first.hit.isConnected || first.hit.textContent !== first.words || !around.contains(hit as Element);
}
