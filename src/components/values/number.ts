import { writesCommaAsPoint } from '@/platform/deviceLocale';

/** Full-width digits and signs, as Chinese keyboards write them, become ordinary ones. */
export const ordinary = (text: string) =>
  text
    .replace(/[０-９．，－]/g, sign => String.fromCharCode(sign.charCodeAt(0) - 0xfee0))
    .replace(/。/g, '.')
    .replace(/−/g, '-');

/**
 * What counts of a typed number: digits, the first point and a leading minus, which whoever takes the
 * number has to refuse: without it "-3" would be stored as 3. A comma is the point only where the
 * device's region writes it so; there the points of a pasted "1.000,5" only group digits.
 */
export function sanitizeDecimalInput(typed: string): string {
  let text = ordinary(typed);
  // The point of "12.5," groups nothing: it was typed as a comma itself.
  if (text.includes(',') && writesCommaAsPoint())
    text = text.replace(/\.(?=\d{3}[.,]\d)/g, '').replace(',', '.');
  const sign = /^\s*-/.test(text) ? '-' : '';
  const [whole, ...rest] = text.replace(/[^\d.]/g, '').split('.');
  return sign + (rest.length ? `${whole}.${rest.join('')}` : whole);
}

/** The number a text stands for; nothing for an empty text or one that is no plain decimal number. */
export function parseNumber(text: string | number | null | undefined): number | undefined {
  const plain = ordinary(String(text ?? '')).trim();
  return /^[+-]?(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(plain) : undefined;
}

/** A number of a record as its field in a form holds it, to be typed on. */
export const numberText = (value: string | number | null | undefined) => String(value ?? '');

/** Whether what was typed cannot be a price or another amount. Nothing may be typed. */
export const isNoAmount = (text: string) => !!text.trim() && !((parseNumber(text) ?? -1) >= 0);

/**
 * Takes the binary noise off a calculated value: 3.3000000000000003 becomes 3.3. What is left of a
 * subtraction keeps the noise of its larger parts, so decimals are counted too.
 */
export const clean = (value: number) => Number(Number(value.toPrecision(15)).toFixed(8));

/** Rounds to so many decimals, halves away from zero. */
export function round(value: number, decimals = 2): number {
  const scale = 10 ** decimals;
  return (Math.sign(value) * Math.round(clean(Math.abs(value) * scale))) / scale || 0;
}

/** Making one takes a phone far longer than using it. */
const formats = new Map<number, Intl.NumberFormat>();

/** For reading: digits grouped as the device's region does it, no trailing zeros. */
export function formatNumber(value: number, maxDecimals = 2) {
  const format =
    formats.get(maxDecimals) ?? new Intl.NumberFormat(undefined, { maximumFractionDigits: maxDecimals });
  formats.set(maxDecimals, format);
  return format.format(round(value, maxDecimals));
}
