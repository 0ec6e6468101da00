import { t } from '@/app/i18n/i18n';
import type { SubmitOptions } from '@/components/load/submit';

/** The question before a bill is voided, and what is said meanwhile. */
export const voidingOf = (kind: 'Out' | 'In') =>
  ({
    ask: {
      title: t(`inventoryTransfer.detail.confirmCancel.title${kind}`),
      message: t(`inventoryTransfer.detail.confirmCancel.message${kind}`),
      confirm: t('inventoryTransfer.detail.action.cancel'),
      isDangerous: true,
    },
    busy: t('common.processing'),
    failed: t('common.failed'),
    failure: 'toast',
  }) satisfies SubmitOptions<unknown>;
