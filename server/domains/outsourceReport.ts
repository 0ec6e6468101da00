/*
 * Sums up the outsource orders of a date range, either by factory with totals over all of them or
 * with one row for each order. Both reports start from the same list of orders that aren't
 * cancelled and work out quantities in the same way, from the lines sent and the receipts for
 * them.
 */
import { daysBetween, latest } from '../core/days.ts';
import { type Ctx, domain, total } from '../core/domain.ts';
import { label } from '../core/enums.ts';
import { average, inRange, percent, report } from '../core/report.ts';
import { type OutsourceOrder, outsourceStatus, recoveriesOf, sentLines } from './outsourcing.ts';
import type { ProductionOrder } from './production.ts';

/**
 * Orders stored later come first, and a body without factoryId lets every factory through.
 */
const ordersInRange = (c: Ctx) =>
  c.db
    .where<OutsourceOrder>('outsourceOrder', 'cancelled', false)
    .filter(({ orderDate, factoryId }) => {
      return inRange(c, orderDate) && (!c.body.factoryId || factoryId === c.body.factoryId);
    })
    .toReversed();

function quantities(c: Ctx, orders: readonly OutsourceOrder[]) {
  const lines = orders.flatMap(order => sentLines(c, order));
  const sentQty = total(lines.map(line => line.sentQty));
  const receivedQty = total(lines.map(line => line.receivedQty));
  // Held at zero for each line, so extra goods in one size don't hide what another lacks: 10 and
  // 10 sent with 12 and 7 back leave 3 pending, not 1.
  const pendingQty = total(lines.map(line => Math.max(0, line.sentQty - line.receivedQty)));
  return { sentQty, receivedQty, pendingQty, receiveRate: percent(receivedQty, sentQty) };
}

/** From the order to the last goods that came back. */
const recoveryDays = (c: Ctx, order: OutsourceOrder) => {
  const days = recoveriesOf(c, order).map(({ recoveryDate }) => recoveryDate);
  // An empty list vanishes in the flatMap of figures, so orders with nothing back don't pull the
  // average down.
  return days.length > 0 ? daysBetween(order.orderDate, latest(...days)) : [];
};

const figures = (c: Ctx, orders: readonly OutsourceOrder[]) => ({
  orderCount: orders.length,
  ...quantities(c, orders),
  avgRecoveryDays: average(orders.flatMap(order => recoveryDays(c, order))),
});

function byFactory(c: Ctx) {
  const orders = ordersInRange(c);
  const factories = Map.groupBy(orders, ({ factoryId }) => factoryId);
  const rows = [...factories].map(([factoryId, ofFactory]) => ({ factoryId, ...figures(c, ofFactory) }));
  // The totals are worked out afresh from all orders, since the rates and averages of the rows
  // can't be added up.
  return { kpi: figures(c, orders), rows };
}

function details(c: Ctx) {
  const rows = ordersInRange(c).map(order => {
    const { id, orderCode, processId, orderDate, planDeliveryDate } = order;
    // The style is known only through the production order, so the filter by style has to wait
    // until the rows are made.
    const { styleId } = c.db.get<ProductionOrder>('productionOrder', order.productionOrderId);
    const status = outsourceStatus(c, order);
    return {
      outsourceOrderId: id,
      orderCode,
      styleId,
      processId,
      orderDate,
      planDeliveryDate,
      ...quantities(c, [order]),
      status,
      statusName: label('OutsourceOrderStatus', status),
    };
  });
  return { rows: rows.filter(({ styleId }) => !c.body.styleId || styleId === c.body.styleId) };
}

export default domain({
  tables: {},
  routes: {
    'POST api/v1/statistics/outsource-statistics/list': report('factoryId', byFactory),
    'POST api/v1/statistics/outsource-statistics/detail': report('factoryId styleId', details),
  },
});
