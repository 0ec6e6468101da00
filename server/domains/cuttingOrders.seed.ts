/*
 * Seeds cutting orders from the production orders already in the database, and the bundles of cut
 * pieces that belong to them. Each chosen production order gets one cutting order, which takes its
 * status from it. The bundles are made by addBundle, which can also be called from elsewhere and
 * takes overrides for the ticket.
 */
import { addDays, latest } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { amount, series, upTo } from '../core/seed.ts';
import type { CuttingOrder } from './cuttingOrders.ts';
import { pictures } from './documents.ts';
import { isUntouched } from './production.seed.ts';
import type { ProductionOrder } from './production.ts';
import type { Ticket } from './tickets.ts';

const BUNDLES = 10;

/** Orders whose cloth has been cut, oldest first. Those that are sent out whole are cut elsewhere. */
function cutOrders(c: Ctx) {
  const recent = c.db
    .all<ProductionOrder>('productionOrder')
    .filter(({ orderDate }) => orderDate > addDays(c.today, -100))
    .filter(order => !isUntouched(order) && order.orderCode !== 'SC0207');
  const completed = recent.filter(({ ended }) => ended === 'COMPLETED');
  // Orders that aren't completed have the index -1 and so pass; of the completed ones only the
  // first few stay.
  return recent.filter(order => completed.indexOf(order) < amount(c, 4));
}

/** Cut pieces of one colour and size, tied together under a ticket. */
export function addBundle(
  c: Ctx,
  { id: cuttingOrderId, productionOrderId, cutDate }: CuttingOrder,
  n: number,
  sku: Pick<Ticket, 'colorId' | 'sizeId'>,
  pieces: number,
  more: Partial<Ticket> = {},
) {
  // Drawn before the ticket is added, because the item codes are built from it: piece 3 gets the
  // ticket code followed by "-03".
  const ticketCode = c.db.nextCode('FP');
  // The overrides are spread last and win over the defaults. The minute of the creation time is 10
  // + n, so n must stay below 50.
  return c.db.add<Ticket>('ticket', {
    ticketCode,
    scrapped: false,
    isDissolved: 0,
    productionOrderId,
    cuttingOrderId,
    ...sku,
    packageNo: String(n),
    packageCapacity: n % 4 ? 12 : undefined,
    items: upTo(pieces).map(itemSeq => ({
      itemCode: `${ticketCode}-${String(itemSeq).padStart(2, '0')}`,
      itemSeq,
    })),
    createdByName: '张三',
    createdDate: `${cutDate} 09:${10 + n}:00`,
    ...more,
  });
}

export function seedCutting(c: Ctx) {
  const random = series(c, 'cuttingOrder');
  const orders = cutOrders(c);
  for (const [i, order] of orders.entries()) {
    const isCancelled = order.ended === 'CANCELLED';
    // Cutting days follow one another and end today: the first of 5 orders gets today minus 4. The
    // other date wins when it is later, so that no order is cut within two days of being placed.
    const cutDate = latest(addDays(c.today, i + 1 - orders.length), addDays(order.orderDate, 2));
    const cutting = c.db.add<CuttingOrder>('cuttingOrder', {
      cuttingCode: c.db.nextCode('CD'),
      status: isCancelled ? 'CANCELLED' : order.ended ? 'COMPLETED' : 'IN_PROGRESS',
      productionOrderId: order.id,
      serialNum: 1 + (i % 6),
      cutDate,
      pictureIds: i % 3 ? undefined : pictures(c, order.orderCode, '#8a7a5c', 'roll', [undefined, undefined]),
    });
    // A cancelled cutting order stays without tickets.
    if (isCancelled) continue;
    for (const n of upTo(BUNDLES)) {
      // Steps through the Skus in threes to mix colours and sizes: with 8 of them, bundles 1, 2
      // and 3 take places 3, 6 and 1. The order needs at least one Sku.
      const { colorId, sizeId } = order.skus[(n * 3) % order.skus.length];
      addBundle(c, cutting, n, { colorId, sizeId }, random.int(6, 12), {
        scrapped: n === 10 && i % 12 === 5,
      });
    }
  }
}
