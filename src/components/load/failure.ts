import { t } from '@/app/i18n/i18n';
import { Toast } from '@/components/Toast';
import { alert } from '@/platform/alert';
import { errorText, isCancel } from '@/services/http';

/** 'alert' has a title and the failure's words under it, 'message' has the words for a title. */
export type FailurePlace = 'alert' | 'message' | 'toast';

/** Tells the user of a failure; one without words of its own is told by the title alone. */
export function tellFailure(error: unknown, place: FailurePlace, title = t('common.loadFailed')) {
  if (isCancel(error)) return;
  if (place === 'toast') Toast.fail(errorText(error, title));
  else if (place === 'message') alert(errorText(error, title));
  else alert(title, errorText(error));
}

/** An alert whose only way out is back to the screen before. */
export function tellAndLeave(error: unknown, leave?: () => void, failed?: string) {
  if (isCancel(error)) return;
  const buttons = [{ text: t('common.confirm'), onPress: leave }];
  alert(t('common.loadFailed'), errorText(error, failed), buttons, { cancelable: false });
}
