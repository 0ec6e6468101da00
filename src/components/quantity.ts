import { clean, round } from './number';

/** A quantity as a number; 0 for nothing and for what is none. */
export function qtyOf(value: unknown) {
  const qty = Number(value);
  return Number.isFinite(qty) ? qty : 0;
}

export const sumQty = <T>(items: readonly T[], read: (item: T) => unknown) =>
  clean(items.reduce((sum, item) => sum + qtyOf(read(item)), 0));

/** Two decimals at most; "-" for nothing. */
export const formatQty = (qty: unknown) =>
  qty === null || qty === undefined ? '-' : String(round(qtyOf(qty)));
