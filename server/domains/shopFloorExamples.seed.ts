/*
 * Adds example rows on top of work orders, cuttings and outsource orders that must already be in
 * the database. One exported function splits, cancels and settles existing work orders; the other
 * adds finished bundles to cuttings in progress, books receipts for the first three of their
 * orders and ends with a voided recovery record. Both get their report helper from workshop, each
 * with a series under its own name.
 */
import { addDays } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { series } from '../core/seed.ts';
import { addBundle } from './cuttingOrders.seed.ts';
import type { CuttingOrder } from './cuttingOrders.ts';
import type { OutsourceOrder } from './outsourcing.ts';
import type { ProductionOrder } from './production.ts';
import type { ProductionInbound } from './productionInbounds.ts';
import { stepsOf } from './productionRules.ts';
import type { RecoveryRecord } from './recoveries.ts';
import type { FinishedWarehouse } from './stock.ts';
import { workshop } from './workOrders.seed.ts';
import { reportsOf, type WorkOrder, workOrderStatus } from './workOrders.ts';

/** Work of these days: bundles that one worker took in two parts, work that was cancelled, wages that were paid. */
export function seedSharedBundles(c: Ctx) {
  const { report } = workshop(c, series(c, 'sharedBundle'));
  const newest = c.db.all<WorkOrder>('workOrder').toReversed();
  // The list is complete before the loop starts, so the halves added below are not split again.
  const untouched = newest.filter(
    work => workOrderStatus(c, work) === 'IN_PROGRESS' && reportsOf(c, work).length === 0,
  );
  for (const [i, work] of untouched.slice(0, 6).entries()) {
    // id, ver and pieceIds are taken out so that the new rows don't inherit the identity, version
    // or pieces of the old one.
    const { id, ver, pieceIds, ...fields } = work;
    // With 5 pieces half is 3: the existing row keeps the first 3 and the new one gets the other
    // 2, so no piece is in both.
    const half = Math.ceil(pieceIds.length / 2);
    c.db.change(work, { pieceIds: pieceIds.slice(0, half) });
    const workOrderCode = c.db.nextCode('GD');
    const other = c.db.add<WorkOrder>('workOrder', {
      ...fields,
      workOrderCode,
      pieceIds: pieceIds.slice(half),
    });
    if (i % 3 === 2) report(other);
    // Rows 0, 2 and 4 also get a cancelled work order over the full pieceIds, as they were before
    // the split.
    if (i % 2 === 0) {
      const cancelled = { ...fields, workOrderCode: c.db.nextCode('GD'), cancelled: true, pieceIds };
      c.db.add<WorkOrder>('workOrder', cancelled);
    }
  }
  // newest was copied before the loop, so the new halves can't be among the settled ones.
  const completed = newest.filter(work => workOrderStatus(c, work) === 'COMPLETED');
  for (const work of completed.slice(0, 8)) c.db.change(work, { settled: true });
}

/** Of nearly every order that was cut, two bundles are through all their steps and wait to be taken in. */
export function seedFinishedBundles(c: Ctx) {
  const { workers, add, report } = workshop(c, series(c, 'finishedBundle'));
  // Codes are compared as text and both bounds are exclusive: SC0205 is left out, SC0200 and
  // SC0210 are not.
  const isNamed = ({ orderCode }: ProductionOrder) => orderCode > 'SC0200' && orderCode < 'SC0210';
  const cuttings = c.db
    .where<CuttingOrder>('cuttingOrder', 'status', 'IN_PROGRESS')
    .map(cutting => ({
      cutting,
      order: c.db.get<ProductionOrder>('productionOrder', cutting.productionOrderId),
    }))
    .filter(({ order }) => !isNamed(order));
  for (const [i, { cutting, order }] of cuttings.entries()) {
    // toSorted works on a copy, so the order keeps its own sequence of Skus.
    const rarest = order.skus.toSorted((a, b) => a.qty - b.qty).slice(0, 2);
    for (const [n, { colorId, sizeId, qty }] of rarest.entries()) {
      // At most 12 pieces, and no more than were ordered: a qty of 7 gives 7, a qty of 30 gives
      // 12.
      const ticket = addBundle(c, cutting, 11 + n, { colorId, sizeId }, Math.min(12, qty));
      // The first step is skipped. The workers take turns: with 4 workers, order 2 and at 3 give
      // worker 5 % 4 = 1.
      for (const [at, step] of stepsOf(c, order).slice(1).entries()) {
        report(add(ticket, step, workers[(i + at) % workers.length]));
      }
    }
    if (i < 3) takeIn(c, order, rarest, i);
  }
  addVoidedReceipt(c);
}

/** Taken in by mistake and voided; the third order came in two parts. */
function takeIn(
  c: Ctx,
  { id: productionOrderId }: ProductionOrder,
  skus: ProductionOrder['skus'],
  i: number,
) {
  // At least one finished warehouse must exist, or this destructuring throws.
  const [{ id: warehouseId }] = c.db.all<FinishedWarehouse>('finishedWarehouse');
  const inboundDate = addDays(c.today, -1);
  // Orders 0 and 1 get one cancelled receipt. Order 2 gets two valid ones, each with a code of its
  // own and one piece per Sku.
  const states = i === 2 ? (['VALID', 'VALID'] as const) : (['CANCELLED'] as const);
  for (const status of states) {
    c.db.add<ProductionInbound>('productionInbound', {
      inboundCode: c.db.nextCode('CP'),
      status,
      productionOrderId,
      warehouseId,
      inboundDate,
      createdDate: `${inboundDate} 17:40:00`,
      inboundUserId: c.user.id,
      voidReason: status === 'CANCELLED' ? '数量有误' : undefined,
      items: skus.map(({ colorId, sizeId }) => ({ colorId, sizeId, inboundQty: 1 })),
    });
  }
}

/** Written down for the wrong order. */
function addVoidedReceipt(c: Ctx) {
  const [order] = c.db.where<OutsourceOrder>('outsourceOrder', 'orderCode', 'WX0012');
  c.db.add<RecoveryRecord>('recoveryRecord', {
    recordCode: c.db.nextCode('JS'),
    outsourceOrderId: order.id,
    status: 'VOIDED',
    recoveryDate: addDays(order.orderDate, 5),
    receiverId: c.user.id,
    remark: '登记错单，作废',
    skuItems: order.skuItems.map(({ id, sentQty }) => ({ outsourceOrderSkuId: id, receivedQty: sentQty })),
  });
}
