/** An id as one segment of a request path. */
export function pathId(id: string | number): string {
  const segment = encodeURIComponent(id);
  // No encoding keeps these from changing the path around them.
  if (['', '.', '..'].includes(segment)) throw new TypeError(`"${segment}" is no id`);
  return segment;
}
