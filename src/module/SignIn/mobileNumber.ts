import { ordinary } from '@/components/values/number';

export const digitsOf = (text: string) => ordinary(text).replace(/\D/g, '');

/** The digits of a mobile number as typed, pasted or filled in by the phone, which may add the country's code. */
export const mobileDigits = (text: string) =>
  digitsOf(text)
    .replace(/^(00)?86(?=1\d{10}$)/, '')
    .slice(0, 11);

/** For reading, as far as it has been typed: 138 0013 8000. */
export const formatMobileDisplay = (text: string) =>
  mobileDigits(text)
    .replace(/^(\d{3})(\d{1,4})(\d*)$/, '$1 $2 $3')
    .trimEnd();

/**
 * What the field shows after a change. Grouping anew while a digit in the middle is corrected would throw the
 * caret to the end.
 */
export function regroup(shown: string, text: string) {
  let same = 0;
  while (same < shown.length && shown[same] === text[same]) same++;
  const isAtEnd = same === Math.min(shown.length, text.length);
  const isCorrection = !isAtEnd && digitsOf(text).length <= 11 && shown.endsWith(text.slice(same + 1));
  return isCorrection ? ordinary(text).replace(/[^\d ]/g, '') : formatMobileDisplay(text);
}
