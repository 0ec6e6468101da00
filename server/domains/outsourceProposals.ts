/*
 * Works out what a new outsource order can start with, and stores nothing. One route takes the
 * quantities of a production order and subtracts what earlier orders sent out for the same step;
 * the other finds the price last agreed with a factory for a step. Both skip cancelled orders.
 */
import { type Ctx, domain, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { sends } from '../core/sends.ts';
import type { OutsourceOrder } from './outsourcing.ts';
import type { ProductionOrder } from './production.ts';

/** What of each colour and size hasn't been sent out for this step yet. */
function remaining(c: Ctx) {
  const { productionOrderId, processId } = c.body;
  const order = c.db.get<ProductionOrder>('productionOrder', productionOrderId);
  // Without a processId in the body no order matches, so the full quantities remain.
  const sent = c.db
    .where<OutsourceOrder>('outsourceOrder', 'productionOrderId', order.id)
    .filter(other => other.processId === processId && !other.cancelled)
    .flatMap(({ skuItems }) => skuItems);
  return order.skus.map(({ colorId, sizeId, qty }) => {
    const ofSku = sent.filter(line => line.colorId === colorId && line.sizeId === sizeId);
    // With 100 to make and 40 and 25 sent, 35 remain. Nothing holds the figure at zero, so it
    // turns negative when more was sent than planned.
    const remainingQty = total([qty, ...ofSku.map(({ sentQty }) => -sentQty)]);
    return { ...named(c, { colorId, sizeId }), remainingQty };
  });
}

function latestPricing(c: Ctx) {
  const { processId, factoryId } = c.body;
  // The last in stored order counts, even if its orderDate is earlier than another's or it has no
  // price. Without a match the result is undefined.
  const last = c.db
    .where<OutsourceOrder>('outsourceOrder', 'factoryId', factoryId)
    .findLast(order => order.processId === processId && !order.cancelled);
  return last && { orderCode: last.orderCode, orderDate: last.orderDate, unitPrice: last.unitPrice };
}

/** What a new outsource order starts with. */
export default domain({
  tables: {},
  routes: {
    'POST api/v1/outsource/orders/default-qty': sends(
      { '?productionOrderId': '生产单' },
      '?processId',
      c => ({
        rows: remaining(c),
      }),
    ),
    'GET api/v1/outsource/orders/latest-pricing': sends(
      { processId: '工序', factoryId: '加工厂' },
      '',
      latestPricing,
    ),
  },
});
