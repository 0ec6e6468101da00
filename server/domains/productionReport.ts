/*
 * Sums up production orders for two summary routes, one for the whole range and one by style. Both
 * take their orders from ordersInRange, so the same dates and style in the request select from the
 * same orders. Planned quantities come from totalQty and finished ones from inboundQty, figures
 * that ordersWithFigures has already attached.
 */
import { type Ctx, domain, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { percent } from '../core/report.ts';
import { list } from '../core/routes.ts';
import { sends } from '../core/sends.ts';
import { captions } from './documents.ts';
import { type OrderWithFigures, ordersWithFigures } from './production.ts';
import type { Style } from './styles.ts';

const ordersInRange = (c: Ctx) => {
  // Dates are compared as strings and both bounds are inclusive. Without an end, '9999' sorts
  // after a date such as 2031-12-31. A missing styleId lets all styles through.
  const { orderDateStart = '', orderDateEnd = '9999', styleId } = c.body;
  return ordersWithFigures(c)
    .filter(({ orderDate }) => orderDate >= orderDateStart && orderDate <= orderDateEnd)
    .filter(order => !styleId || order.styleId === styleId);
};

const quantityOf = (orders: OrderWithFigures[]) => total(orders.map(({ totalQty }) => totalQty));
const takenIn = (orders: OrderWithFigures[]) => total(orders.map(({ inboundQty }) => inboundQty));

function metrics(c: Ctx) {
  const orders = ordersInRange(c);
  // Without a status the figures cover all orders in the range. The name becomes part of the keys,
  // so 'total' gives totalQty and totalOrderCount.
  const figures = (name: string, status?: string) => {
    const some = orders.filter(order => !status || order.status === status);
    return { [`${name}Qty`]: quantityOf(some), [`${name}OrderCount`]: some.length };
  };
  // The order of these entries matters: completedQty is set again after the completed figures and
  // replaces their planned quantity with what was taken in from all orders. If a completed order
  // of 100 took in 95 and an open one 30, it is 125, while completedOrderCount stays 1.
  return {
    ...figures('total'),
    ...figures('inProgress', 'IN_PROGRESS'),
    ...figures('completed', 'COMPLETED'),
    completedQty: takenIn(orders),
    ...figures('cancelled', 'CANCELLED'),
    completionRate: percent(takenIn(orders), quantityOf(orders)),
  };
}

function byStyle(c: Ctx) {
  // Cancelled orders are left out here, whereas the metrics above count them in their total and in
  // their completion rate.
  const orders = ordersInRange(c).filter(({ ended }) => ended !== 'CANCELLED');
  return [...Map.groupBy(orders, ({ styleId }) => styleId)].map(([styleId, ofStyle]) => {
    // orderCount is the number of all orders of the style, not the sum of these three counts.
    const countOf = (status: string) => ofStyle.filter(order => order.status === status).length;
    const [totalQty, completedQty] = [quantityOf(ofStyle), takenIn(ofStyle)];
    return {
      styleId,
      pendingCount: countOf('ORDERED'),
      inProgressCount: countOf('IN_PROGRESS'),
      doneCount: countOf('COMPLETED'),
      orderCount: ofStyle.length,
      totalQty,
      completedQty,
      completionRate: percent(completedQty, totalQty),
    };
  });
}

/** Rows are sorted by `totalQty`, and show it under another name. */
const showStyle = ({ totalQty, ...row }: ReturnType<typeof byStyle>[0], c: Ctx) => ({
  ...named(c, row),
  plannedQty: totalQty,
  ...captions(c, { centerDocIds: c.db.find<Style>('style', row.styleId)?.centerDocIds }),
});

const FIELDS = 'orderDateStart orderDateEnd styleId';

export default domain({
  tables: {},
  routes: {
    'POST api/v1/production/summary/metrics': sends({}, FIELDS, metrics),
    'POST api/v1/production/summary/styles': sends({}, FIELDS, list(byStyle, {}, showStyle)),
  },
});
