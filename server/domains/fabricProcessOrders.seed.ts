import { addDays, earliest } from '../core/days.ts';
import { type Ctx, total } from '../core/domain.ts';
import { series } from '../core/seed.ts';
import type { FabricProcessOrder } from './fabricProcessOrders.ts';
import { isUntouched } from './production.seed.ts';
import type { ProductionOrder } from './production.ts';

/** Cloth of recent orders that is, or was, with the finishers. */
export function seedFabricProcessOrders(c: Ctx) {
  const random = series(c, 'fabricProcessOrder');
  const orders = c.db
    .all<ProductionOrder>('productionOrder')
    .filter(order => order.orderDate > addDays(c.today, -100) && !isUntouched(order));
  for (const { id, orderCode, orderDate, ended, skus, fabricPreprocessList } of orders) {
    const isOdd = orderCode === 'SC0204';
    for (const { id: preprocessItemId, ...item } of fabricPreprocessList.slice(0, isOdd ? 1 : 2)) {
      const totalQty = Math.round(total(skus.map(({ qty }) => qty)) * 1.2);
      const share = isOdd ? 0.5 : ended ? 1 : random.pick([0, 0.5, 1]);
      const sent = earliest(addDays(orderDate, 2), c.today);
      c.db.add<FabricProcessOrder>('fabricProcessOrder', {
        orderCode: c.db.nextCode('JG'),
        productionOrderId: id,
        preprocessItemId,
        processName: item.preprocessMethodName,
        factoryId: item.factoryId ?? 0,
        totalQty,
        unitPrice: item.unitPrice,
        orderDate: sent,
        planDeliveryDate: addDays(sent, 8),
        returns: share
          ? [{ date: earliest(addDays(sent, random.int(5, 10)), c.today), quantity: totalQty * share }]
          : [],
        ended: ended === 'CANCELLED' ? 'CANCELLED' : undefined,
      });
    }
  }
}
