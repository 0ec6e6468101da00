type Qty = number | null | undefined;

const ratioOf = (done: Qty, total: Qty) => (total && total > 0 ? (done ?? 0) / total : 0);

/** From 0 to 1, for bars. */
export const getProgressRatio = (done: Qty, total: Qty) => Math.min(Math.max(ratioOf(done, total), 0), 1);

/** Whole percent, 100 at most. */
export const getProgressPercent = (done: Qty, total: Qty) =>
  Math.min(Math.round(ratioOf(done, total) * 100), 100);

/** "120/500": pieces taken in, pieces ordered. */
export const getInboundProgress = (inbound: Qty, total: Qty) => `${inbound ?? 0}/${total ?? 0}`;
