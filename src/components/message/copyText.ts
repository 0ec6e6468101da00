import { setStringAsync } from 'expo-clipboard';
import { t } from '@/app/i18n/i18n';
import { Toast } from './Toast';

/** Puts a text on the clipboard and says so. */
export async function copyText(text: string) {
  const isCopied = await setStringAsync(text).catch(() => false);
  if (isCopied) Toast.success(t('common.copied'), 1.2);
  else Toast.fail(t('common.failed'));
}
