/*
 * Gathers what screens need to know about a production order's status: the choices, which of them
 * end an order, the text and the look.
 */
import type { ProductionOrderStatus } from '@/api/ProductionOrder';
import { t } from '@/app/i18n/i18n';
import { statusLooks } from '@/components/basic/statusLook';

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

/**
 * The status is part of the translation key: ORDERED reads productionOrder.status.ORDERED. A
 * caller can pass its own translate in place of the global t.
 */
export const getProductionOrderStatusText = (status: ProductionOrderStatus, translate = t) =>
  translate(`productionOrder.status.${status}`);

export const productionOrderLook = statusLooks<ProductionOrderStatus>({
  ORDERED: 'warning',
  IN_PROGRESS: 'primary',
  COMPLETED: 'success',
  CANCELLED: 'neutral',
});
