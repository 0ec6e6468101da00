import type { ThemeColors } from '@/app/theme/themes';
import { round } from '@/components/values/number';

/** More than the books say is amber, less is red. */
export function differenceColor(difference: unknown, colors: ThemeColors) {
  const value = Number(difference) || 0;
  if (value === 0) return colors.textTertiary;
  return value > 0 ? colors.textWarning : colors.textDanger;
}

const withSign = (value: number | string) => (Number(value) > 0 ? `+${value}` : String(value));

/** A difference as it was received. */
export const differenceText = (difference: number | null | undefined) => withSign(difference ?? '-');

/** A quantity that the app works out; "-" for as long as it cannot. */
export const qtyText = (qty: number | undefined) => (qty === undefined ? '-' : String(round(qty, 4)));
export const signedQty = (qty: number | undefined) => (qty === undefined ? '-' : withSign(round(qty, 4)));
