import type { PurchaseOrderItemRowVO } from '@/api/PurchaseOrderApi';
import { groupBy } from '@/components/groupBy';
import { sumQty } from '@/components/quantity';

/**
 * What was bought of a material, one record for each purchase order in the place of its first line. The server
 * looks for a part of the code, so the lines of F-11 come with those of F-1.
 */
export function purchaseRecords(lines: readonly PurchaseOrderItemRowVO[], code: string) {
  const own = lines.filter(({ materialCode }) => !materialCode || materialCode === code);
  // A line that moved to the next page while they were read came twice.
  const once = new Map(own.map(line => [line.id, line])).values();
  return groupBy([...once], line => line.purchaseOrderId).map(([, ordered]) => ({
    ...ordered[0],
    quantity: sumQty(ordered, line => line.quantity),
    receivedQty: sumQty(ordered, line => line.receivedQty),
    pendingInboundQty: sumQty(ordered, line => line.pendingInboundQty),
  }));
}

export type PurchaseRecord = ReturnType<typeof purchaseRecords>[number];
