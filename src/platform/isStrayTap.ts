/** What a tap hit; the toolkit's elements answer as the browser's do. */
export type Hit = Pick<Element, 'isConnected' | 'parentElement' | 'contains'>;

let first: Hit | undefined;

/** Whether a tap that follows another at once has hit something that only came into the place meanwhile. */
export function isStrayTap(hit: Hit, isRepeated: boolean) {
  if (!isRepeated || !first) {
    first = hit;
    return false;
  }
  // The second tap may hit a button's icon instead of its label, or the next row of a wheel that turned.
  const around = first.parentElement?.parentElement ?? first;
  return !first.isConnected || !around.contains(hit as Element);
}
