/*
 * Covers the way of a typed number: filtering while it is typed, parsing, then rounding and
 * formatting. The device's decimal sign is mocked, since it decides whether a comma is dropped or
 * becomes the point.
 */
import { writesCommaAsPoint } from '@/platform/deviceLocale';
import { clean, formatNumber, parseNumber, round, sanitizeDecimalInput } from './number';

jest.mock('@/platform/deviceLocale');

const useDecimalSeparator = (separator: string) =>
  jest.mocked(writesCommaAsPoint).mockReturnValue(separator === ',');

// Puts the point back before each test, as one group switches to the comma.
beforeEach(() => useDecimalSeparator('.'));

test.each([
  ['1.2.3', '1.23'],
  ['-5', '-5'],
  ['－５', '-5'],
  ['1-5', '15'],
  ['1,000.50', '1000.50'],
  ['.5', '.5'],
  ['12.', '12.'],
  ['a1b2', '12'],
  ['abc', ''],
  ['12。5', '12.5'],
  ['１２．５', '12.5'],
])('keeps of "%s" typed "%s"', (typed, kept) => expect(sanitizeDecimalInput(typed)).toBe(kept));

// In "1.000,50" the point stands before three digits and a separator, so it goes and the comma
// becomes the point. In "12.5," the point stays, and the comma turns into a second one that is
// dropped.
test.each([
  ['12,5', '12.5'],
  ['12，5', '12.5'],
  ['1.000,50', '1000.50'],
  ['1.000.000,50', '1000000.50'],
  ['12.5,', '12.5'],
  ['12.5', '12.5'],
])('keeps of "%s" typed "%s" where the comma is the point', (typed, kept) => {
  useDecimalSeparator(',');
  expect(sanitizeDecimalInput(typed)).toBe(kept);
});

// Parsing refuses what filtering would repair: "1,000" and "1e3" give undefined.
test.each([
  [' 12.50 ', 12.5],
  ['１２。５', 12.5],
  ['7.', 7],
  ['.5', 0.5],
  ['', undefined],
  ['.', undefined],
  ['1,000', undefined],
  ['1e3', undefined],
  [null, undefined],
  [3, 3],
])('reads %j as %j', (text, value) => expect(parseNumber(text)).toBe(value));

test('cleans and rounds what binary fractions make of decimals', () => {
  expect([1.1 * 3, 30.1 - 30, 123456789.1 + 0.2].map(clean)).toEqual([3.3, 0.1, 123456789.3]);
  // 1.005 * 100 comes out just below 100.5; cleaned first, it rounds to 101 and gives 1.01.
  expect([1.005, 2.675, -1.005, 0.004].map(value => round(value))).toEqual([1.01, 2.68, -1.01, 0]);
  expect(formatNumber(1234567.891)).toBe('1,234,567.89');
  expect(formatNumber(12.5)).toBe('12.5');
});
