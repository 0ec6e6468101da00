import type { PurchaseOrderItemRowVO } from '@/api/PurchaseOrderApi';
import { purchaseRecords } from './purchaseRecords';

const line = (id: number, purchaseOrderId: number, quantity: number) =>
  ({ id, purchaseOrderId, quantity, receivedQty: quantity / 2 }) as PurchaseOrderItemRowVO;

test('lines of one order are one record in the place of the first', () =>
  expect(purchaseRecords([line(1, 10, 0.1), line(3, 12, 5), line(4, 10, 0.2)])).toMatchObject([
    { purchaseOrderId: 10, quantity: 0.3, receivedQty: 0.15, pendingInboundQty: 0 },
    { purchaseOrderId: 12, quantity: 5 },
  ]));
