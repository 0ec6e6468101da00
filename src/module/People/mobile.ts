import { ordinary } from '@/components/values/number';

/** Blanks and dashes of every kind, and the signs that a phone's address book puts around a number unseen. */
const separators = /[\s\u200b-\u202e-]/g;

/** A mobile number without what people and phones write into it: "+86 138-0013-8000" is 13800138000. */
export const plainMobile = (text: string) =>
  ordinary(text)
    .replace(separators, '')
    .replace(/^((\+|00)86|86(?=1\d{10}$))/, '');

/** Whether somebody can sign in with it. */
export const isMobile = (text: string) => /^1\d{10}$/.test(text);

const LENGTH = 11;

/** What a field for a mobile number holds once something was typed or pasted: a full one takes nothing more. */
export function typedMobile(text: string, before: string) {
  const mobile = plainMobile(text);
  const hasRoom = mobile.length <= LENGTH || mobile.length < before.length;
  if (hasRoom) return mobile;
  return before.length < LENGTH ? mobile.slice(0, LENGTH) : before;
}
