import type { PurchaseOrderStatus, PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { StatusTag } from '@/components/basic/StatusTag';
import { statusLooks } from '@/components/basic/statusLook';
import { useEnumWord } from '@/components/values/useEnumOptions';

/** In the order in which they are offered. */
export const PURCHASE_ORDER_STATUSES = ['DRAFT', 'RECEIVING', 'COMPLETED', 'CLOSED', 'VOIDED'] as const;

const look = statusLooks<PurchaseOrderStatus>(
  { DRAFT: 'primary', RECEIVING: 'warning', COMPLETED: 'success', CLOSED: 'neutral', VOIDED: 'danger' },
  'primary',
);

type Stated = Pick<PurchaseOrderVO, 'status' | 'statusLabel'>;

/** Gives an order's status in words; one that nobody knows as it came. */
export function usePurchaseOrderStatusText() {
  const { t } = useI18n();
  const word = useEnumWord('PurchaseOrderStatus');
  return ({ status, statusLabel }: Stated) => {
    const isKnown = PURCHASE_ORDER_STATUSES.includes(status);
    return statusLabel || word(status, isKnown ? t(`purchaseOrderFilter.statusValues.${status}`) : undefined);
  };
}

export function PurchaseOrderStatusTag({ order }: { order: Stated }) {
  const textOf = usePurchaseOrderStatusText();
  return <StatusTag tone={look(order.status).tone} label={textOf(order)} dot />;
}
