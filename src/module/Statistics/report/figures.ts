import type { ThemeColors } from '@/app/theme/themes';
import { formatNumber } from '@/components/number';

/** A figure of a report; the server leaves out what it cannot work out. */
type Figure = number | null | undefined;

const isNone = (value: Figure) => value === undefined || value === null;

const withOneDecimal = (value: Figure, unit: string) => (isNone(value) ? '—' : `${value?.toFixed(1)}${unit}`);

export const formatInt = (value: Figure) => (isNone(value) ? '—' : formatNumber(value as number, 3));

/** Yuan, from ten thousand on in tens of thousands. */
export function formatAmount(value: Figure) {
  if (value === undefined || value === null) return '—';
  return Math.abs(value) >= 10_000 ? `¥${(value / 10_000).toFixed(1)}w` : `¥${formatInt(value)}`;
}

/** Rates are percentages already. */
export const formatRate = (rate: Figure) => withOneDecimal(rate, '%');

export const formatDays = (days: Figure) => withOneDecimal(days, ' 天');

/** How many percent a part is of the whole. */
export const shareOf = (part: Figure, whole: Figure) =>
  isNone(part) || !whole || whole < 0 ? undefined : ((part as number) / whole) * 100;

/** Good from 90 percent on, and bad below 70. */
export function rateColor(rate: Figure): keyof ThemeColors {
  if (rate === undefined || rate === null) return 'textTertiary';
  if (rate >= 90) return 'textSuccess';
  return rate >= 70 ? 'textWarning' : 'textDanger';
}

/** One of the counts above a report: 0 where an answer leaves it out, unknown without an answer. */
export const countOf = <Kpi extends object>(kpi: Kpi | undefined, name: keyof Kpi) =>
  formatInt(kpi && ((kpi[name] as Figure) ?? 0));
