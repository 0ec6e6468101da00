/*
 * Turns the platform's alert, which reports through callbacks, into a promise that callers can
 * await. An answer comes from one of the two buttons or from dismissal, which counts as no.
 */
import { t } from '@/app/i18n/i18n';
import { alert } from '@/platform/alert';

export type Question = {
  title: string;
  message?: string;
  confirm?: string;
  cancel?: string;
  isDangerous?: boolean;
};

/** Asks before something is done; true when the user says yes. */
export const confirm = ({ title, message, isDangerous, ...texts }: Question) =>
  new Promise<boolean>(answer => {
    // The common labels stand in only for undefined. `confirm` is renamed here so that it does not
    // shadow the function.
    const { cancel = t('common.cancel'), confirm: yes = t('common.confirm') } = texts;
    // A promise settles once, so a dismissal reported after a button press changes nothing.
    alert(
      title,
      message,
      [
        { text: cancel, style: 'cancel', onPress: () => answer(false) },
        { text: yes, style: isDangerous ? 'destructive' : 'default', onPress: () => answer(true) },
      ],
      { cancelable: true, onDismiss: () => answer(false) },
    );
  });

/** Asks whether what was entered may be lost. */
export const confirmDiscard = () =>
  confirm({
    title: t('stocktaking.common.unsavedTitle'),
    message: t('stocktaking.common.unsavedMessage'),
    confirm: t('stocktaking.common.unsavedConfirm'),
    cancel: t('stocktaking.common.unsavedCancel'),
    isDangerous: true,
  });
