/*
 * Fills the workshop with work orders and reports, walking through the cutting orders in table
 * order. Many bundles get an order for the second step of their route, reported in full, and one
 * for the third that is still open; in ended production orders the second and the last step are
 * both reported. The helpers that add and report share one random series, and report takes the
 * order that add returns.
 */
import { addDays, earliest } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { amount, series } from '../core/seed.ts';
import type { RouteStep } from './bom.ts';
import type { CuttingOrder } from './cuttingOrders.ts';
import type { ProductionOrder } from './production.ts';
import { stepsOf } from './productionRules.ts';
import type { Ticket } from './tickets.ts';
import type { Worker } from './workers.ts';
import type { Report, WorkOrder } from './workOrders.ts';

/** Of the newest cutting orders every bundle is at work; the next one has three to give. */
const CLAIMED = 20;

/** Hands out work on a bundle, and reports it. */
export function workshop(c: Ctx, random: ReturnType<typeof series>) {
  const workers = c.db.where<Worker>('worker', 'status', 'ACTIVE').slice(0, 24);

  // Without a worker both assigneeId and receiveTime stay undefined. The values in more come last
  // and override the others, even with undefined.
  const add = (ticket: Ticket, step: RouteStep, worker?: Worker, more: Partial<WorkOrder> = {}) =>
    c.db.add<WorkOrder>('workOrder', {
      workOrderCode: c.db.nextCode('GD'),
      ticketId: ticket.id,
      productionOrderId: ticket.productionOrderId,
      processId: step.processId,
      assigneeId: worker?.id,
      unitPrice: step.unitPrice,
      settled: false,
      cancelled: false,
      receiveTime: worker && `${earliest(addDays(ticket.createdDate, 1), c.today)} 08:30:00`,
      remark: random.chance(0.05) ? '注意线迹' : undefined,
      pieceIds: ticket.items.map(({ id }) => id),
      ...more,
    });

  // Needs an order that has a worker, as the day is taken from its receiveTime.
  const report = (order: WorkOrder, count = order.pieceIds.length) => {
    const reportedAt = `${order.receiveTime?.slice(0, 10)} 16:20:00`;
    for (const pieceId of order.pieceIds.slice(0, count)) {
      const isBad = random.chance(0.04);
      c.db.add<Report>('report', {
        workOrderId: order.id,
        pieceId,
        qualifiedQty: isBad ? 0 : 1,
        defectiveQty: isBad ? 1 : 0,
        defectReason: isBad ? '跳针' : undefined,
        reportedAt,
        withdrawn: false,
      });
    }
  };
  return { workers, add, report };
}

export function seedWorkOrders(c: Ctx) {
  const { workers, add, report } = workshop(c, series(c, 'workOrder'));
  const cuttings = c.db.all<CuttingOrder>('cuttingOrder');
  let settled = 0;
  let waiting = 0;
  for (const [i, cutting] of cuttings.entries()) {
    const order = c.db.get<ProductionOrder>('productionOrder', cutting.productionOrderId);
    const [, ...steps] = stepsOf(c, order);
    const age = cuttings.length - i;
    // The newest cutting order has age 1, so ages 1 to 20 leave no bundle free and age 21 leaves
    // three; older ones alternate between none and one.
    const free = age <= CLAIMED ? 0 : age === CLAIMED + 1 ? 3 : i % 2;
    const tickets = c.db.where<Ticket>('ticket', 'cuttingOrderId', cutting.id);
    if (i === 0) {
      // These two are added before the loop over the bundles and so get the first codes: one has
      // no pieces and no price, the other no ticket and no pieces.
      add(tickets[0], steps[0], workers[0], { pieceIds: [], unitPrice: undefined });
      add(tickets[0], steps[0], workers[1], { ticketId: 0, pieceIds: [] });
    }
    for (const [n, ticket] of tickets.slice(free).entries()) {
      if (ticket.scrapped) continue;
      // Three bundles in a row go to the same worker: with i = 2 and 24 workers, n = 3 to 5 give
      // workers[7].
      const worker = workers[(i * 3 + Math.floor(n / 3)) % workers.length];
      if (n % 3 || order.ended) {
        const isSettled = settled < amount(c, 60);
        if (isSettled) settled++;
        report(add(ticket, steps[0], workers[(i + n) % workers.length], { settled: isSettled }));
      }
      if (order.ended) {
        report(add(ticket, steps[steps.length - 1], worker));
        continue;
      }
      // At most one bundle of a cutting order waits without a worker, and none in the newest
      // three.
      const isWaiting = n === 0 && waiting < amount(c, 12) && age > 3;
      if (isWaiting) waiting++;
      const open = add(ticket, steps[1], isWaiting ? undefined : worker);
      if (n % 4 === 1 && !isWaiting) report(open, 3);
    }
  }
}
