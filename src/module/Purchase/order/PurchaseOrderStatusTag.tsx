import type { PurchaseOrderStatus, PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { StatusTag } from '@/components/StatusTag';
import { statusLooks } from '@/components/statusLook';
import { useEnumWord } from '@/components/useEnumOptions';

/** In the order in which they are offered. */
export const PURCHASE_ORDER_STATUSES = ['DRAFT', 'RECEIVING', 'COMPLETED', 'CLOSED', 'VOIDED'] as const;

const look = statusLooks<PurchaseOrderStatus>(
  { DRAFT: 'primary', RECEIVING: 'warning', COMPLETED: 'success', CLOSED: 'neutral', VOIDED: 'danger' },
  'primary',
);

export function PurchaseOrderStatusTag({
  order,
}: {
  order: Pick<PurchaseOrderVO, 'status' | 'statusLabel'>;
}) {
  const { t } = useI18n();
  const word = useEnumWord('PurchaseOrderStatus');
  const { status, statusLabel } = order;
  const own = PURCHASE_ORDER_STATUSES.includes(status)
    ? t(`purchaseOrderFilter.statusValues.${status}`)
    : undefined;
  return <StatusTag tone={look(status).tone} label={statusLabel || word(status, own)} dot />;
}
