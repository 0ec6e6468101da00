/** The digits of a mobile number as typed, pasted or filled in by the phone, which may add the country's code. */
export const mobileDigits = (text: string) =>
  text
    .replace(/\D/g, '')
    .replace(/^(00)?86(?=1\d{10}$)/, '')
    .slice(0, 11);

/** For reading, as far as it has been typed: 138 0013 8000. */
export const formatMobileDisplay = (text: string) =>
  mobileDigits(text)
    .replace(/^(\d{3})(\d{1,4})(\d*)$/, '$1 $2 $3')
    .trimEnd();
