import { formatMobileDisplay, mobileDigits, regroup } from './mobileNumber';

test.each([
  ['', ''],
  ['138', '138'],
  ['1380', '138 0'],
  ['138-0013 800a', '138 0013 800'],
  ['138001380009', '138 0013 8000'],
  ['+86 138 0013 8000', '138 0013 8000'],
  ['008613800138000', '138 0013 8000'],
  ['１３８００１３８０００', '138 0013 8000'],
])('"%s" reads "%s"', (typed, shown) => {
  expect(formatMobileDisplay(typed)).toBe(shown);
  expect(mobileDigits(shown)).toBe(mobileDigits(typed));
});

test.each([
  ['a digit typed at the end', '138 0', '138 00', '138 00'],
  ['a digit taken from the end', '138 0013 8', '138 0013 ', '138 0013'],
  ['a digit taken from the middle', '138 0013 8000', '138 013 8000', '138 013 8000'],
  ['another one in its place', '138 013 8000', '138 0913 8000', '138 0913 8000'],
  ['a digit too many in the middle', '138 0013 8000', '138 50013 8000', '138 5001 3800'],
  ['a number pasted over another', '139 0013 9000', '13800138000', '138 0013 8000'],
  ['one with signs of its own', '139 0013 9000', '138-0013-8000', '138 0013 8000'],
  ['one with the country before it', '138 0013 8000', '+86 138 0013 8111', '138 0013 8111'],
])('%s', (_, shown, text, next) => expect(regroup(shown, text)).toBe(next));
