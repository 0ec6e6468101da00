import type { ProductionOrderStatus } from '@/api/ProductionOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { StatusTag } from '@/components/basic/StatusTag';
import { getProductionOrderStatusText, productionOrderLook } from './productionOrderStatus';

export function ProductionOrderStatusTag({ status }: { status: ProductionOrderStatus }) {
  const { t } = useI18n();
  return (
    <StatusTag tone={productionOrderLook(status).tone} label={getProductionOrderStatusText(status, t)} dot />
  );
}
