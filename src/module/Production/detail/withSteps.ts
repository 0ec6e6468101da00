import type { ProductionOrder, ProductionOrderDetail } from '@/api/ProductionOrder';

/** Adds an order's steps and their progress, which the server sends with the rows of the list only. */
export function withSteps(order: ProductionOrderDetail, rows: readonly ProductionOrder[]) {
  const row = rows.find(({ id }) => String(id ?? order.id) === String(order.id));
  return {
    ...order,
    processRouteItems: row?.processRouteItems ?? order.processRouteItems,
    snapshotItems: row?.snapshotItems ?? order.snapshotItems,
    processMetrics: row?.processMetrics ?? order.processMetrics,
  };
}
