export type Range = { first: number; last: number };

/** What the user sees of the drawn rows, in pixels. */
export type View = {
  /** How far the rows reach beyond the upper and the lower edge of what is visible; negative where a gap shows. */
  above: number;
  below: number;
  height: number;
  rowHeight: number;
};

/** How far rows are to reach and may reach at most, in visible heights, and how many are drawn at once. */
export type Pace = { reach: number; limit: number; step: number };

/** Which rows to draw next. */
export function nextRange({ first, last }: Range, count: number, view: View, pace: Pace): Range {
  const { above, below, height, rowHeight } = view;
  const { reach, limit, step } = pace;
  const rowsIn = (pixels: number) => Math.floor(pixels / rowHeight);

  const isLost = above < -height || below < -height || first >= count;
  if (isLost) {
    const start = Math.max(0, Math.min(first + rowsIn(above), count - step));
    return { first: start, last: Math.min(start + step, count) };
  }

  const next = { first, last: Math.min(last, count) };
  // What is soon to be seen is drawn at once, what lies beyond bit by bit.
  const missing = (drawn: number) => Math.max(step, rowsIn(Math.min(reach, 1) * height - drawn) + 1);
  if (below < reach * height) next.last = Math.min(count, last + missing(below));
  if (above < Math.min(reach, 4) * height) next.first = Math.max(0, first - missing(above));
  if (above > limit * height) next.first = first + rowsIn(above - (limit / 2) * height);
  if (below > limit * height) next.last = last - rowsIn(below - (limit / 2) * height);
  return next;
}
