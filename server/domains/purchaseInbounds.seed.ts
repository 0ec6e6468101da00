/*
 * Fills the database with inbounds for the purchase orders that are already there, so those must
 * be seeded first. Server A first gets a fixed set for its hand-made orders, addressed by
 * position. The loop then goes through the rest, closing or voiding some and receiving all or half
 * of others until the limit is reached.
 */
import { addDays, earliest } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { amount, series } from '../core/seed.ts';
import type { Sku } from './materials.ts';
import type { PurchaseInbound } from './purchaseInbounds.ts';
import type { PurchaseOrder } from './purchaseOrders.ts';
import type { Warehouse } from './stock.ts';

const ALL = 64;

export function seedPurchaseInbounds(c: Ctx) {
  const random = series(c, 'purchaseInbound');
  const orders = c.db.all<PurchaseOrder>('purchaseOrder');

  /** Receives these quantities of the order's lines. Arrivals are early, late or on their day. */
  const receive = (order: PurchaseOrder, quantities: number[], more: Partial<PurchaseInbound> = {}) => {
    const { id, items, bizDate, planArrivalDate, consignFactoryId, sourceOrderId } = order;
    // The first line decides the kind, and with it the warehouse, for the whole inbound.
    const { materialType } = c.db.get<Sku>('sku', items[0].skuId);
    const planned = planArrivalDate ?? addDays(bizDate, 10);
    // The offset lies between -3 and 4 days around the planned day. Taking the earlier of that and
    // today keeps arrivals out of the future.
    const inboundDate = earliest(addDays(planned, random.int(-3, 4)), c.today);
    // Only as many lines are received as there are quantities. The extra fields come last, so they
    // can replace the status or take away the date, while createdDate keeps the computed day.
    c.db.add<PurchaseInbound>('purchaseInbound', {
      inboundCode: c.db.nextCode('RK'),
      status: 'COMPLETED',
      purchaseOrderId: id,
      inboundDate,
      createdDate: `${inboundDate} 15:45:00`,
      hasPaymentRecord: false,
      warehouseId: c.db.where<Warehouse>('warehouse', 'type', materialType === 'FABRIC' ? 1 : 2)[0].id,
      receiverId: random.chance(0.8) ? c.user.id : undefined,
      supplierOrderNo: random.chance(0.5) ? `SH${random.int(10_000, 99_999)}` : undefined,
      ...(consignFactoryId && { consignFactoryId, productionOrderId: sourceOrderId }),
      items: items.slice(0, quantities.length).map((line, i) => ({
        orderItemId: line.id,
        planQty: i < 3 ? line.quantity : undefined,
        quantity: quantities[i],
        unitPrice: line.unitPrice,
        batchNo: random.chance(0.3) ? `P${random.int(100, 999)}` : undefined,
      })),
      ...more,
    });
  };

  // Codes compare as strings, which works because the number is padded with zeros.
  const isOdd = ({ purchaseOrderCode }: PurchaseOrder) => c.server === 'A' && purchaseOrderCode < 'CG0009';
  if (c.server === 'A') {
    // These quantities belong to the ones in addOdd: 120 of 300 is a part, and 12, 8, 10, 5
    // against 10, 10, 10, 5 is over on one line and short on the next. The two 50s are not
    // COMPLETED, so they do not count as received.
    receive(orders[0], [120], { hasPaymentRecord: true });
    receive(orders[3], [12, 8, 10, 5]);
    receive(orders[4], [80, 40], { inboundDate: undefined });
    receive(orders[1], [20, 10.1]);
    receive(orders[5], [30]);
    receive(orders[2], [50], { status: 'DRAFT' });
    receive(orders[2], [50], { status: 'RECEIVING' });
  }

  for (const [i, order] of orders.entries()) {
    // Orders of the last week are left without inbounds, so they show as not yet received.
    if (isOdd(order) || order.bizDate > addDays(c.today, -7)) continue;
    // Position 11 is odd and becomes VOIDED, 26 is even and becomes CLOSED. This comes before the
    // limit is checked, so it goes on after the inbounds have run out.
    if (i % 15 === 11) c.db.change(order, { ended: i % 2 ? 'VOIDED' : 'CLOSED' });
    if (order.ended === 'VOIDED' || c.db.all('purchaseInbound').length >= amount(c, ALL)) continue;
    // Ended orders and every fourth one get half, rounded up: 25 becomes 13.
    const share = order.ended || i % 4 === 3 ? 0.5 : 1;
    receive(
      order,
      order.items.map(({ quantity }) => Math.ceil(quantity * share)),
    );
    // A voided inbound beside the real one, which must not change what counts as received.
    if (i % 20 === 13)
      receive(
        order,
        order.items.map(() => 5),
        { status: 'VOIDED' },
      );
  }
}
