import { t } from '@/app/i18n/i18n';
import { alert } from '@/platform/alert';

type Stopped = { success: number; failedCode: string; reason: string; pending: number };

/** Asks what becomes of a run that one order has stopped. */
export const askHowToGoOn = (stopped: Stopped) =>
  new Promise<'abandon' | 'keepRest' | 'retry'>(answer => {
    const choice = (name: 'abandon' | 'keepRest' | 'retry') => ({
      text: t(`productionInbound.submit.partialFailure.${name}`),
      onPress: () => answer(name),
    });
    alert(
      t('productionInbound.submit.partialFailure.title'),
      t('productionInbound.submit.partialFailure.message', stopped),
      [
        { ...choice('abandon'), style: 'destructive' },
        { ...choice('keepRest'), style: 'cancel' },
        choice('retry'),
      ],
      { cancelable: false, onDismiss: () => answer('keepRest') },
    );
  });
