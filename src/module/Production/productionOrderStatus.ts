import type { ProductionOrderStatus } from '@/api/ProductionOrder';
import { t } from '@/app/i18n/i18n';
import type { ThemeColors } from '@/app/theme/themes';
import type { Tone } from '@/components/StatusTag';

/** In the order in which they are offered. */
export const PRODUCTION_ORDER_STATUSES: ProductionOrderStatus[] = [
  'ORDERED',
  'IN_PROGRESS',
  'COMPLETED',
  'CANCELLED',
];

const PRODUCTION_ORDER_FINAL_STATUSES: ProductionOrderStatus[] = ['COMPLETED', 'CANCELLED'];

/** Whether an order takes no further action. */
export const isProductionOrderFinalStatus = (status: ProductionOrderStatus | null | undefined) =>
  !!status && PRODUCTION_ORDER_FINAL_STATUSES.includes(status);

export const getProductionOrderStatusText = (status: ProductionOrderStatus, translate = t) =>
  translate(`productionOrder.status.${status}`);

const looks: Record<ProductionOrderStatus, { tone: Tone; color: keyof ThemeColors }> = {
  ORDERED: { tone: 'warning', color: 'textWarning' },
  IN_PROGRESS: { tone: 'primary', color: 'primary' },
  COMPLETED: { tone: 'success', color: 'textSuccess' },
  CANCELLED: { tone: 'neutral', color: 'textTertiary' },
};

/** A status the app does not know looks like a cancelled one. */
export const productionOrderLook = (status: ProductionOrderStatus) => looks[status] ?? looks.CANCELLED;
