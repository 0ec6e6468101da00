import { t } from '@/app/i18n/i18n';
import { Toast } from '@/components/message/Toast';
import { alert } from '@/platform/alert';
import { errorText, isCancel, isUnanswered } from '@/services/http';

/** 'alert' has a title and the failure's words under it, 'message' has the words for a title. */
export type FailurePlace = 'alert' | 'message' | 'toast';

/** Completes once the user has read it. */
const untilRead = (words: string) =>
  new Promise<void>(closed =>
    alert(words, undefined, [{ text: t('common.confirm'), onPress: closed }], {
      cancelable: true,
      onDismiss: closed,
    }),
  );

/**
 * Tells the user of a failure; one without words of its own is told by the title alone. As long as he reads that no
 * answer came, it has not completed: what becomes known meanwhile is told after it.
 */
export async function tellFailure(error: unknown, place: FailurePlace, title = t('common.loadFailed')) {
  if (isCancel(error)) return;
  // Without an answer nobody knows that it failed: the title would say more than is true.
  const isOpen = isUnanswered(error);
  const words = errorText(error, isOpen ? t('common.noAnswer') : title);
  if (place === 'toast') Toast.fail(words);
  else if (isOpen) await untilRead(words);
  else if (place === 'message') alert(words);
  else alert(title, errorText(error));
}

/** An alert whose only way out is back to the screen before. */
export function tellAndLeave(message: string, leave: () => void) {
  const buttons = [{ text: t('common.confirm'), onPress: leave }];
  alert(t('common.loadFailed'), message, buttons, { cancelable: false });
}
