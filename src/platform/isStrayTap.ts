/** What a tap hit; the toolkit's elements answer as the browser's do. */
export type Hit = Pick<Element, 'isConnected' | 'parentElement' | 'textContent' | 'contains'>;

type Tap = { time: number; x: number; y: number };

/** How soon, in milliseconds, and how near a tap follows another to be the second of a double tap. */
const SOON = 300;
const NEAR = 24;

let last: Tap = { time: 0, x: 0, y: 0 };
let first: { hit: Hit; words: string | null } | undefined;

/** Whether a tap follows the last one as the second of a double tap does. */
export function isSecondTap(tap: Tap) {
  const isSecond = tap.time - last.time < SOON && Math.hypot(tap.x - last.x, tap.y - last.y) < NEAR;
  last = tap;
  return isSecond;
}

/** Whether a tap that follows another at once has hit something that only came into the place meanwhile. */
export function isStrayTap(hit: Hit, isRepeated: boolean) {
  if (!isRepeated || !first) {
    first = { hit, words: hit.textContent };
    return false;
  }
  // The second tap may hit a button's icon instead of its label, or the next row of a wheel that turned: a text
  // in a button, each in a box of its own.
  const around = first.hit.parentElement?.parentElement?.parentElement ?? first.hit;
  // A button that says something else by now is another button.
  return !first.hit.isConnected || first.hit.textContent !== first.words || !around.contains(hit as Element);
}
