import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { Banner } from '../Banner';
import type { OrderReceipt } from './OrderReceipt';

/** Says why nothing more can be taken in. */
export const VoidedBanner = observer(({ receipt }: { receipt: OrderReceipt }) => {
  const { t } = useI18n();
  return receipt.isVoided && <Banner tone="danger" text={t('outsourceOrder.receive.voided')} />;
});
