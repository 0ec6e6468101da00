import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { SkuQtyCard } from '../SkuQtyCard';
import type { OrderReceipt } from './OrderReceipt';

/** How many pieces of an order have come. */
export const ReceivedQtyCard = observer(({ receipt }: { receipt: OrderReceipt }) => {
  const { t } = useI18n();
  return (
    <SkuQtyCard
      title={t('outsourceOrder.receive.skuMatrixTitle')}
      form={receipt.editor}
      lines={receipt.lines}
      pending={receipt.pending}
      received={receipt.receivedMeanwhile}
      canFill
      disabled={receipt.isVoided}
      emptyText={t('outsourceOrder.receive.noPending')}
    />
  );
});
