/*
 * Works out how far an order has come at each step of its route. stepProgress gathers pieces by
 * colour and size from work reports, cut tickets, outsourcing and finished goods; stepMetric adds
 * its rows up for one process, and processMetrics keys the results by step. The tallies are built
 * afresh on each call, so nothing has to be kept in step with the database.
 */
import { latest } from '../core/days.ts';
import { type Ctx, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import type { RouteStep } from './bom.ts';
import type { CuttingOrder } from './cuttingOrders.ts';
import { type OutsourceOrder, recoveriesOf, sentLines } from './outsourcing.ts';
import type { ProductionOrder } from './production.ts';
import type { ProductionInbound } from './productionInbounds.ts';
import { isCut, type Ticket } from './tickets.ts';
import { reportsOf, type WorkOrder } from './workOrders.ts';

/** Pieces by colour and size. */
class Tally {
  /**
   * The key is the two ids with a space between them. Without the space, colour 1 with size 23 and
   * colour 12 with size 3 would share one entry.
   */
  private pieces = new Map<string, number>();

  add({ colorId, sizeId }: { colorId: number; sizeId: number }, quantity: number) {
    const key = `${colorId} ${sizeId}`;
    this.pieces.set(key, (this.pieces.get(key) ?? 0) + quantity);
  }

  of({ colorId, sizeId }: { colorId: number; sizeId: number }) {
    // A colour and size that was never added counts as 0, so callers need no check.
    return this.pieces.get(`${colorId} ${sizeId}`) ?? 0;
  }
}

/**
 * Finished pieces taken in, from inbounds that are VALID. Several items of one colour and size add
 * up.
 */
export function inbounded(c: Ctx, order: ProductionOrder) {
  const pieces = new Tally();
  const inbounds = c.db.where<ProductionInbound>('productionInbound', 'productionOrderId', order.id);
  for (const { status, items } of inbounds) {
    if (status === 'VALID') for (const item of items) pieces.add(item, item.inboundQty);
  }
  return pieces;
}

const worksOf = (c: Ctx, order: ProductionOrder, processId: number) =>
  c.db
    .where<WorkOrder>('workOrder', 'productionOrderId', order.id)
    .filter(work => work.processId === processId && !work.cancelled);

const outsourceOrdersOf = (c: Ctx, order: ProductionOrder, processId: number) =>
  c.db
    .where<OutsourceOrder>('outsourceOrder', 'productionOrderId', order.id)
    .filter(sent => sent.processId === processId && !sent.cancelled);

/** How far one step has come with each colour and size. What was taken in has been through every step. */
export function stepProgress(c: Ctx, order: ProductionOrder, processId: number) {
  const [done, sent, back] = [new Tally(), new Tally(), new Tally()];
  // Each report counts as one piece, under the colour and size of the work order's ticket. Work
  // whose ticket is not found adds nothing.
  for (const work of worksOf(c, order, processId)) {
    const ticket = c.db.find<Ticket>('ticket', work.ticketId);
    if (ticket) done.add(ticket, reportsOf(c, work).length);
  }
  // A ticket that counts as cut for this process adds all its items at once, since cutting is not
  // reported piece by piece here.
  for (const ticket of c.db.where<Ticket>('ticket', 'productionOrderId', order.id)) {
    if (isCut(c, ticket, processId)) done.add(ticket, ticket.items.length);
  }
  for (const line of outsourceOrdersOf(c, order, processId).flatMap(other => sentLines(c, other))) {
    // What came back from outside is done as well as returned, so it goes into both tallies.
    done.add(line, line.receivedQty);
    sent.add(line, line.sentQty);
    back.add(line, line.receivedQty);
  }
  const stored = inbounded(c, order);
  return order.skus.map(({ colorId, sizeId, qty }) => {
    const sku = { colorId, sizeId };
    // Done and stored overlap, so the larger one is taken and not their sum. With 40 reported, 20
    // back from outside and 75 stored, completedQty is 75, not 60 or 135.
    return {
      ...named(c, sku),
      planQty: qty,
      completedQty: Math.max(done.of(sku), stored.of(sku)),
      outsourceSentQty: sent.of(sku),
      outsourceReceivedQty: back.of(sku),
      outsourceInTransitQty: Math.max(0, sent.of(sku) - back.of(sku)),
    };
  });
}

function stepMetric(c: Ctx, order: ProductionOrder, processId: number) {
  const rows = stepProgress(c, order, processId);
  const sumOf = (field: 'planQty' | 'completedQty' | 'outsourceSentQty' | 'outsourceReceivedQty') =>
    total(rows.map(row => row[field]));
  const works = worksOf(c, order, processId);
  // For each work order, its pieces less its reports: 30 pieces with 12 reports leave 18 open.
  const openPieces = works.map(work => work.pieceIds.length - reportsOf(c, work).length);
  // The key inProgressQty exists only once the order has a cutting order that is not cancelled. It
  // is null, not 0, while there is no work order for this process.
  const hasCut = c.db
    .where<CuttingOrder>('cuttingOrder', 'productionOrderId', order.id)
    .some(({ status }) => status !== 'CANCELLED');
  const outsourced = outsourceOrdersOf(c, order, processId);
  const sentQty = sumOf('outsourceSentQty');
  // A plan of 100 with 60 sent leaves 40 to send out, but a step that was never outsourced has 0.
  // Pieces still outside are summed from the rows, so a surplus in one size hides no lack in
  // another: 10 and 10 sent with 12 and 7 back give 3, not 1.
  return {
    taskCount: sumOf('planQty'),
    completedCount: sumOf('completedQty'),
    ...(hasCut && { inProgressQty: works.length > 0 ? total(openPieces) : null }),
    outsourceSentQty: sentQty,
    outsourceReceivedQty: sumOf('outsourceReceivedQty'),
    pendingOutsourceQty: outsourced.length > 0 ? Math.max(0, sumOf('planQty') - sentQty) : 0,
    pendingRecoverOutsourceCount: total(rows.map(row => row.outsourceInTransitQty)),
    firstSentDate: outsourced.map(({ orderDate }) => orderDate).sort()[0],
    lastReceivedDate: latest(
      ...outsourced.flatMap(sent => recoveriesOf(c, sent).map(({ recoveryDate }) => recoveryDate)),
    ),
  };
}

/** By step; those that were sent out stand under the number of their process as well. */
export function processMetrics(c: Ctx, order: ProductionOrder, steps: readonly RouteStep[]) {
  const metrics: Record<string, ReturnType<typeof stepMetric>> = {};
  for (const { processId, sequence } of steps) {
    const metric = stepMetric(c, order, processId);
    // The sequence keeps two passes through the same process apart.
    metrics[`${processId}-${sequence}-${named(c, { processId }).processName}`] = metric;
    // firstSentDate comes from the outsource orders that are not cancelled, so a step done wholly
    // in the house gets no second key. The same metric object stands under both keys.
    if (metric.firstSentDate) metrics[processId] = metric;
  }
  return metrics;
}
