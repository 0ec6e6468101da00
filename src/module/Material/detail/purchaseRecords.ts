import type { PurchaseOrderItemRowVO } from '@/api/PurchaseOrderApi';
import { groupBy } from '@/components/values/groupBy';
import { sumQty } from '@/components/values/quantity';

/** What was bought of a material, one record for each purchase order in the place of its first line. */
export const purchaseRecords = (lines: readonly PurchaseOrderItemRowVO[]) =>
  groupBy(lines, line => line.purchaseOrderId).map(([, ordered]) => ({
    ...ordered[0],
    quantity: sumQty(ordered, line => line.quantity),
    receivedQty: sumQty(ordered, line => line.receivedQty),
    pendingInboundQty: sumQty(ordered, line => line.pendingInboundQty),
  }));

export type PurchaseRecord = ReturnType<typeof purchaseRecords>[number];
