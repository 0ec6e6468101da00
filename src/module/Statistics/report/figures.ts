import type { ThemeColors } from '@/app/theme/themes';
import { formatNumber } from '@/components/values/number';

/** A figure of a report; the server leaves out what it cannot work out. */
type Figure = number | null | undefined;

/** Some servers write their decimals as texts. */
function numberOf(value: Figure) {
  const number = Number.parseFloat(String(value));
  return Number.isFinite(number) ? number : undefined;
}

function textOf(value: Figure, write: (number: number) => string) {
  const number = numberOf(value);
  return number === undefined ? '—' : write(number);
}

export const formatInt = (value: Figure) => textOf(value, number => formatNumber(number, 3));

/** Yuan, from ten thousand on in tens of thousands. */
export const formatAmount = (value: Figure) =>
  textOf(value, yuan =>
    Math.abs(yuan) >= 10_000 ? `¥${(yuan / 10_000).toFixed(1)}w` : `¥${formatNumber(yuan, 3)}`,
  );

/** Rates are percentages already. */
export const formatRate = (rate: Figure) => textOf(rate, percent => `${percent.toFixed(1)}%`);

export const formatDays = (value: Figure) => textOf(value, days => `${days.toFixed(1)} 天`);

/** How many percent a part is of the whole. */
export function shareOf(part: Figure, whole: Figure) {
  const some = numberOf(part);
  const all = numberOf(whole) ?? 0;
  return some === undefined || all <= 0 ? undefined : (some / all) * 100;
}

/** Good from 90 percent on, and bad below 70. */
export function rateColor(rate: Figure): keyof ThemeColors {
  const percent = numberOf(rate);
  if (percent === undefined) return 'textTertiary';
  if (percent >= 90) return 'textSuccess';
  return percent >= 70 ? 'textWarning' : 'textDanger';
}

/** One of the counts above a report: 0 where an answer leaves it out, unknown without an answer. */
export const countOf = <Kpi extends object>(kpi: Kpi | undefined, name: keyof Kpi) =>
  formatInt(kpi && ((kpi[name] as Figure) ?? 0));
