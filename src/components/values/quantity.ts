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

/** "12 米"; a quantity as it was received, "-" for none. */
export const withUnit = (qty: unknown, unit?: string | null) =>
  [qty === null || qty === undefined || qty === '' ? '-' : String(qty), unit?.trim()]
    .filter(Boolean)
    .join(' ');

/** A difference with its sign: "+2.25", "-2", "0". */
export function signed(difference: number) {
  const value = clean(difference);
  return value > 0 ? `+${value}` : String(value);
}
