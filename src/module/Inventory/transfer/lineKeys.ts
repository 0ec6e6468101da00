/** Tells the lines of a bill apart: when it is read again, their ids may be others. */
export function lineKeys(lines: readonly { materialSkuId?: number | null }[]) {
  const counts = new Map<unknown, number>();
  return lines.map(({ materialSkuId }) => {
    const same = counts.get(materialSkuId) ?? 0;
    counts.set(materialSkuId, same + 1);
    return `${materialSkuId}-${same}`;
  });
}
