import { formatMobileDisplay, mobileDigits } from './mobileNumber';

test.each([
  ['', ''],
  ['138', '138'],
  ['1380', '138 0'],
  ['138-0013 800a', '138 0013 800'],
  ['138001380009', '138 0013 8000'],
  ['+86 138 0013 8000', '138 0013 8000'],
  ['008613800138000', '138 0013 8000'],
])('"%s" reads "%s"', (typed, shown) => {
  expect(formatMobileDisplay(typed)).toBe(shown);
  expect(mobileDigits(shown)).toBe(mobileDigits(typed));
});
