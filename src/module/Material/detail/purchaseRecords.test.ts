import type { PurchaseOrderItemRowVO } from '@/api/PurchaseOrderApi';
import { purchaseRecords } from './purchaseRecords';

const line = (id: number, purchaseOrderId: number, quantity: number, materialCode?: string) =>
  ({ id, purchaseOrderId, quantity, materialCode, receivedQty: quantity / 2 }) as PurchaseOrderItemRowVO;

test('lines of one order are one record in the place of the first; those of similar codes are left out', () => {
  const lines = [
    line(1, 10, 0.1, 'F-1'),
    line(2, 11, 7, 'F-11'),
    line(3, 12, 5),
    line(4, 10, 0.2, 'F-1'),
    line(4, 10, 0.2, 'F-1'),
  ];
  expect(purchaseRecords(lines, 'F-1')).toMatchObject([
    { purchaseOrderId: 10, quantity: 0.3, receivedQty: 0.15, pendingInboundQty: 0 },
    { purchaseOrderId: 12, quantity: 5 },
  ]);
});
