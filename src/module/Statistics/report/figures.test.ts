/*
 * Checks the texts, shares and colours that reports show for their figures, mainly at the limits
 * where the result changes and for values that are absent.
 */
import { countOf, formatAmount, formatInt, formatRate, rateColor, shareOf } from './figures';

/**
 * Changes only the type: at run time the value is still a string, so the parsing is really put to
 * work.
 */
const asText = (figure: string) => figure as unknown as number;

// The table is filled while the tests are being collected, so the formatters run before the first
// case does.
test.each([
  [formatAmount(9999), '¥9,999'],
  [formatAmount(10_000), '¥1.0w'],
  [formatAmount(100_000), '¥10.0w'],
  [formatAmount(-15_000), '¥-1.5w'],
  [formatAmount(0), '¥0'],
  [formatAmount(null), '—'],
  [formatInt(15_000), '15,000'],
  [formatInt(0), '0'],
  [formatInt(undefined), '—'],
  [formatRate(87.25), '87.3%'],
  [formatRate(0), '0.0%'],
  [formatRate(null), '—'],
  [formatRate(shareOf(50, 200)), '25.0%'],
  [formatRate(shareOf(0, 200)), '0.0%'],
  [formatRate(shareOf(50, 0)), '—'],
  [formatRate(shareOf(undefined, 200)), '—'],
  // Decimals as some servers write them.
  [formatRate(asText('87.25')), '87.3%'],
  [formatAmount(asText('15000.00')), '¥1.5w'],
  [formatInt(asText('')), '—'],
  [formatRate(shareOf(asText('50'), asText('200'))), '25.0%'],
])('a figure reads %s', (text, wanted) => expect(text).toBe(wanted));

// Both limits belong to the better colour: 90 is a success, 89.9 no longer.
test.each([
  [90, 'textSuccess'],
  [89.9, 'textWarning'],
  [70, 'textWarning'],
  [69.9, 'textDanger'],
  [-5, 'textDanger'],
  [null, 'textTertiary'],
])('a rate of %s is drawn in %s', (rate, color) => expect(rateColor(rate)).toBe(color));

// `{}` stands for an answer without the count, `undefined` for no answer.
test('a count that an answer leaves out is 0, and unknown before there is an answer', () => {
  const count = (kpi?: { orders?: number }) => countOf(kpi, 'orders');
  expect([count({ orders: 1200 }), count({}), count()]).toEqual(['1,200', '0', '—']);
});
