import { type TextKey, t } from '@/app/i18n/i18n';
import { UC_CODE, UcApiError } from '@/services/UcApiError';

export type SmsStep = 'send' | 'accountsets' | 'signIn';

/** Refusals that the app words itself, whatever the server says. */
const ownTexts: Record<SmsStep, Record<number, TextKey>> = {
  send: { [UC_CODE.MOBILE_NOT_REGISTERED]: 'login.mobile.errors.mobileNotRegistered' },
  accountsets: {},
  signIn: {
    [UC_CODE.TOO_MANY_VERIFY_ATTEMPTS]: 'login.mobile.errors.tooManyVerifyAttempts',
    [UC_CODE.STAFF_NOT_AUTHORIZED]: 'login.mobile.errors.staffNotAuthorized',
  },
};

/** What to tell the user when a step of the sign-in by SMS has failed. */
export function smsFailureText(step: SmsStep, error: unknown) {
  if (!(error instanceof UcApiError)) return t('login.mobile.errors.serviceUnavailable');
  const ownText = ownTexts[step][error.code];
  return ownText ? t(ownText) : error.message;
}
