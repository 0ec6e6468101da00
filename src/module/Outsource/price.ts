import { parseNumber, round } from '@/components/number';

/** A price of 0 stands for none. */
export const priceText = (price?: number | null) => (price ? String(price) : '');

/** Prices of new orders go out with two decimals, and so they are shown as soon as there are more. */
export const withTwoDecimals = (text: string) =>
  /\.\d{3}/.test(text) ? String(round(parseNumber(text) ?? 0)) : text;
