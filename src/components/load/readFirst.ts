import { t } from '@/app/i18n/i18n';
import { showBusy } from './busyToast';
import { tellFailure } from './failure';

/** Covers the screen while something is read that the next step needs; a failure is all that happens then. */
export async function readFirst<T>(read: () => Promise<T>, go: (value: T) => void, failed?: string) {
  const busy = showBusy(t('common.loading'));
  try {
    const value = await read();
    busy.end();
    go(value);
  } catch (error) {
    busy.end();
    tellFailure(error, 'toast', failed);
  }
}
