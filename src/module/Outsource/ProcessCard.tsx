/*
 * Names the process and its order above a form. Without an order code the id stands in: 57 gives
 * '#57', and a missing id or 0 gives '#-'.
 */
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { SourceOrderCard } from '@/components/record/SourceOrderCard';
import type { ProcessNames } from './routes';

type Props = ProcessNames & { productionOrderId?: number };

/** Stands above a form: the process that it is about. */
export function ProcessCard({ productionOrderId = 0, orderCode, processName }: Props) {
  const { t } = useI18n();
  return (
    <SourceOrderCard
      label={t('outsourceOrder.detail.productionBatch')}
      code={orderCode || `#${productionOrderId || '-'}`}
      name={processName}
    />
  );
}
