type Limited = {
  /** The text as far as it fits. */
  text: string;
  /** What has just been typed or pasted, all of it. */
  added: string;
};

/**
 * Leaves out what is too much of a change, never what stood in the field before: a record of long ago may be
 * longer than a new one.
 */
export function withinLimit(before: string, typed: string, most = Number.POSITIVE_INFINITY): Limited {
  let start = 0;
  while (start < before.length && before[start] === typed[start]) start++;
  let end = typed.length;
  for (let old = before.length; old > start && end > start && before[old - 1] === typed[end - 1]; old--)
    end--;
  const added = typed.slice(start, end);
  const excess = typed.length - Math.max(most, before.length);
  if (excess <= 0) return { text: typed, added };
  const text = typed.slice(0, end - excess) + typed.slice(end);
  // Half of an emoji or of a rare character is none.
  return { text: text.replace(/[\uD800-\uDBFF](?![\uDC00-\uDFFF])/g, ''), added };
}
