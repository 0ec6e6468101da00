/*
 * Serves the requests that change a work order: reporting pieces, withdrawing reports, cancelling,
 * transferring and repricing. Each passes the order through one shared check, which refuses it
 * once cancelled or settled, and then applies its own conditions, if it has any. Reports are
 * withdrawn by a mark rather than deleted, and the piece of a withdrawn report can be reported
 * again.
 */
import { now } from '../core/days.ts';
import { type Ctx, domain, refuse } from '../core/domain.ts';
import { versioned } from '../core/routes.ts';
import { lines, sends } from '../core/sends.ts';
import type { Worker } from './workers.ts';
import { type Report, reportsOf, type WorkOrder, workOrderStatus } from './workOrders.ts';

/** The work order in its present version, unless it was cancelled or paid for. */
function openWorkOrder(c: Ctx, action: string) {
  const order = versioned(c, c.db.get<WorkOrder>('workOrder', c.params.id));
  if (order.cancelled) refuse(-6, `当前状态不能${action}`);
  if (order.settled) refuse(-6, '工单已结算');
  return order;
}

interface SentReport extends Pick<Report, 'qualifiedQty' | 'defectiveQty' | 'defectReason'> {
  ticketItemId: number;
}

function report(c: Ctx) {
  const order = openWorkOrder(c, '报工');
  if (!order.assigneeId) refuse(-6, '当前状态不能报工');
  // Each item stands for one piece, so its two quantities must add up to 1; if both are left out,
  // the sum is 0 and the item is refused. Reports are looked up anew for every item, so a piece
  // sent twice is caught as well.
  for (const { ticketItemId: pieceId, qualifiedQty = 0, defectiveQty = 0, defectReason } of c.body
    .items as SentReport[]) {
    if (!order.pieceIds.includes(pieceId)) refuse(1, '件码不正确');
    if (qualifiedQty + defectiveQty !== 1) refuse(1, '报工数量不正确');
    if (reportsOf(c, order).some(made => made.pieceId === pieceId)) refuse(-6, '件码已报工');
    c.db.add<Report>('report', {
      workOrderId: order.id,
      pieceId,
      qualifiedQty,
      defectiveQty,
      defectReason,
      reportedAt: now(c),
      withdrawn: false,
    });
  }
}

function withdraw(c: Ctx) {
  const reports = reportsOf(c, openWorkOrder(c, '撤回'));
  for (const id of c.body.reportIds) {
    // Ids are matched against this order's live reports alone, so a report of another order, or
    // one withdrawn before, gets the 404.
    const made = reports.find(other => other.id === Number(id)) ?? refuse(404, '报工记录不存在或已删除');
    c.db.change(made, { withdrawn: true });
  }
}

/** Hands the work to another worker: all of it, or some pieces, which then get a work order of their own. */
function transfer(c: Ctx) {
  const order = openWorkOrder(c, '转工');
  if (workOrderStatus(c, order) === 'COMPLETED') refuse(-6, '已完成的工单不能转工');
  const { toAssigneeId: assigneeId, itemIds = [] } = c.body;
  if (c.db.get<Worker>('worker', assigneeId).status === 'INACTIVE') refuse(-6, '目标工人已停用');
  if (assigneeId === order.assigneeId) refuse(-6, '不能转给原工人');
  const moved = order.pieceIds.filter(id => itemIds.map(Number).includes(id));
  // Catches foreign ids and repeated ones: [5, 5] finds one piece for two ids.
  if (moved.length !== itemIds.length) refuse(1, '件码不正确');
  const receiveTime = now(c);
  // No ids at all, or all of them, means the whole order: it changes hands together with its
  // reports and keeps its code.
  if (moved.length === 0 || moved.length === order.pieceIds.length) {
    c.db.change(order, { assigneeId, receiveTime });
    return;
  }
  if (reportsOf(c, order).some(({ pieceId }) => moved.includes(pieceId))) refuse(-6, '件码已报工');
  // The new order inherits ticket, process and price, but not id and ver. Of ten pieces with three
  // moved, it gets those three and the old order keeps seven, so no piece belongs to both.
  const { id, ver, ...fields } = order;
  const made = { workOrderCode: c.db.nextCode('GD'), assigneeId, receiveTime, pieceIds: moved };
  c.db.add<WorkOrder>('workOrder', { ...fields, ...made });
  c.db.change(order, { pieceIds: order.pieceIds.filter(piece => !moved.includes(piece)) });
}

const path = 'api/v1/work-orders/:id';

export default domain({
  tables: {},
  routes: {
    [`POST ${path}/complete-by-items`]: sends(
      { items: lines('件码', { ticketItemId: '件码' }, 'qualifiedQty defectiveQty defectReason') },
      '',
      report,
    ),
    [`POST ${path}/withdraw-report`]: sends({ reportIds: '报工记录' }, 'withdrawReason', withdraw),
    [`POST ${path}/cancel`]: c => {
      const order = openWorkOrder(c, '取消');
      if (reportsOf(c, order).length > 0) refuse(-6, '请先撤回报工');
      c.db.change(order, { cancelled: true });
    },
    [`POST ${path}/transfer`]: sends({ toAssigneeId: '目标工人' }, 'itemIds', transfer),
    [`PATCH ${path}/unit-price`]: sends({ unitPrice: '单价' }, '', c => {
      c.db.change(openWorkOrder(c, '改价'), { unitPrice: c.body.unitPrice });
    }),
  },
});
