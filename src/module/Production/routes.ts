/*
 * Lists the parameters of each production screen; undefined marks those that can be opened without
 * any.
 */
import type { ProductionOrderStatus } from '@/api/ProductionOrder';

export type ProductionRoutes = {
  ProductionHome: undefined;
  ProductionOrderList: { initialStatuses?: ProductionOrderStatus[] } | undefined;
  ProductionOrderCreate:
    | { customerId?: number; customerName?: string; pickedStyle?: { id: number; code: string; name: string } }
    | undefined;
  ProductionOrderDetail: { id: number };
};
