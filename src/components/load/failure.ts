import { t } from '@/app/i18n/i18n';
import { Toast } from '@/components/message/Toast';
import { alert } from '@/platform/alert';
import { errorText, isCancel, isUnanswered } from '@/services/http';

/** 'alert' has a title and the failure's words under it, 'message' has the words for a title. */
export type FailurePlace = 'alert' | 'message' | 'toast';

/** Tells the user of a failure; one without words of its own is told by the title alone. */
export function tellFailure(error: unknown, place: FailurePlace, title = t('common.loadFailed')) {
  if (isCancel(error)) return;
  // Without an answer nobody knows that it failed: the title would say more than is true.
  const isOpen = isUnanswered(error);
  const words = errorText(error, isOpen ? t('common.noAnswer') : title);
  if (place === 'toast') Toast.fail(words);
  else if (place === 'message' || isOpen) alert(words);
  else alert(title, errorText(error));
}

/** An alert whose only way out is back to the screen before. */
export function tellAndLeave(message: string, leave: () => void) {
  const buttons = [{ text: t('common.confirm'), onPress: leave }];
  alert(t('common.loadFailed'), message, buttons, { cancelable: false });
}
