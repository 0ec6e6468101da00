/*
 * Holds work orders and the reports on their pieces, and serves their list, details, pieces and
 * reports. Status and quantities aren't stored but worked out on reading, from the reports that
 * weren't withdrawn. A stored order first becomes a row with its status, ticket code and
 * production order added, which the list filters, and then the shape that is sent. A single order
 * takes the same path, so both answers agree.
 */
import { type Ctx, domain, type Row } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, oneOf, until } from '../core/routes.ts';
import type { CuttingOrder } from './cuttingOrders.ts';
import { captions } from './documents.ts';
import type { ProductionOrder } from './production.ts';
import type { Style } from './styles.ts';
import type { Ticket } from './tickets.ts';
import { seedWorkOrders } from './workOrders.seed.ts';

/** One step of a bundle, done by one worker. */
export interface WorkOrder extends Row {
  workOrderCode: string;
  /** 0 for one without a ticket. */
  ticketId: number;
  productionOrderId: number;
  processId: number;
  /**
   * Missing while nobody has the work, which makes the status PENDING.
   */
  assigneeId?: number;
  unitPrice?: number;
  /**
   * Once set, the order can no longer be reported on, cancelled, transferred or repriced.
   */
  settled: boolean;
  cancelled: boolean;
  receiveTime?: string;
  remark?: string;
  /** Items of the ticket. */
  pieceIds: number[];
}

/** One finished piece. */
export interface Report extends Row {
  workOrderId: number;
  pieceId: number;
  /**
   * Together with defectiveQty this makes 1, so showRow can count the defective pieces by
   * subtraction.
   */
  qualifiedQty: 0 | 1;
  defectiveQty: 0 | 1;
  defectReason?: string;
  reportedAt: string;
  withdrawn: boolean;
}

export const reportsOf = (c: Ctx, { id }: WorkOrder) =>
  c.db.where<Report>('report', 'workOrderId', id).filter(({ withdrawn }) => !withdrawn);

/**
 * The order of the checks matters: a cancelled order is CANCELLED whoever has it. Ten pieces with
 * ten live reports are COMPLETED, with nine IN_PROGRESS. An order without pieces never completes,
 * though 0 reports would equal 0 pieces.
 */
export function workOrderStatus(c: Ctx, order: WorkOrder) {
  if (order.cancelled) return 'CANCELLED';
  if (!order.assigneeId) return 'PENDING';
  const isDone = order.pieceIds.length > 0 && reportsOf(c, order).length === order.pieceIds.length;
  return isDone ? 'COMPLETED' : 'IN_PROGRESS';
}

/** The work order with what its list is searched by. */
function workOrderRow(c: Ctx, order: WorkOrder) {
  // The production order must exist, while the ticket may be missing: ticketId 0 finds none and
  // leaves ticketCode undefined.
  const production = c.db.get<ProductionOrder>('productionOrder', order.productionOrderId);
  return {
    ...order,
    status: workOrderStatus(c, order),
    ticketCode: c.db.find<Ticket>('ticket', order.ticketId)?.ticketCode,
    productionOrderNo: production.orderCode,
    styleId: production.styleId,
  };
}

type WorkOrderRow = ReturnType<typeof workOrderRow>;

/**
 * Reversed so that the latest order comes first; map has made a new array, so the table keeps its
 * own order.
 */
const workOrderRows = (c: Ctx) =>
  c.db.sum('workOrders', () =>
    c.db
      .all<WorkOrder>('workOrder')
      .map(order => workOrderRow(c, order))
      .reverse(),
  );

function showRow(row: WorkOrderRow, c: Ctx) {
  const { cancelled, pieceIds, ...order } = row;
  const { cuttingOrderId, packageNo, colorId, sizeId } = c.db.find<Ticket>('ticket', order.ticketId) ?? {};
  const reports = reportsOf(c, row);
  const qualifiedQty = reports.filter(report => report.qualifiedQty === 1).length;
  // Every live report counts as completed, good or bad: ten reports with one defective give 9
  // qualified, 1 defective and 10 completed. An order without pieces has planQty null instead of
  // 0.
  return {
    ...named(c, { ...order, packageNo, colorId, sizeId }),
    cuttingSerial: c.db.find<CuttingOrder>('cuttingOrder', cuttingOrderId)?.serialNum,
    planQty: pieceIds.length || null,
    qualifiedQty,
    defectiveQty: reports.length - qualifiedQty,
    completedQty: reports.length,
    hasReports: reports.length > 0,
    completeTime: order.status === 'COMPLETED' ? reports.at(-1)?.reportedAt : undefined,
    ...captions(c, { centerDocIds: c.db.find<Style>('style', order.styleId)?.centerDocIds }),
  };
}

export const showWorkOrder = (order: WorkOrder, c: Ctx) => showRow(workOrderRow(c, order), c);

const workOrderOf = (c: Ctx) => c.db.get<WorkOrder>('workOrder', c.params.id);

/** Some work orders answer with a bare list. */
const listOrRows = (c: Ctx, lines: object[]) => (c.params.id % 2 ? lines : { rows: lines });

/** Pieces may have moved to another ticket of the order since they were handed out. */
const piecesOf = (c: Ctx, { productionOrderId, pieceIds }: WorkOrder) =>
  c.db
    .where<Ticket>('ticket', 'productionOrderId', productionOrderId)
    .flatMap(({ items }) => items.filter(({ id }) => pieceIds.includes(id)));

function reportableItems(c: Ctx) {
  const order = workOrderOf(c);
  const reports = reportsOf(c, order);
  return piecesOf(c, order).map(piece => {
    // A piece whose report was withdrawn finds none here and shows as not reported.
    const report = reports.find(({ pieceId }) => pieceId === piece.id);
    return {
      ...piece,
      status: report ? 'COMPLETED' : 'IN_PROGRESS',
      reported: Boolean(report),
      reportedQualifiedQty: report?.qualifiedQty ?? 0,
      reportedDefectiveQty: report?.defectiveQty ?? 0,
    };
  });
}

function showReports(c: Ctx) {
  const order = workOrderOf(c);
  const pieces = piecesOf(c, order);
  // A piece that is on none of the production order's tickets any more leaves itemCode undefined.
  return reportsOf(c, order).map(({ withdrawn, ...report }) => ({
    ...report,
    itemCode: pieces.find(({ id }) => id === report.pieceId)?.itemCode,
  }));
}

export default domain({
  tables: { workOrder: '工单', report: '报工记录' },
  seed: seedWorkOrders,
  routes: {
    'POST api/v1/work-orders/list': list(
      workOrderRows,
      {
        orderId: eq('productionOrderId'),
        processId: eq('processId'),
        status: eq('status'),
        statusList: oneOf('status'),
        styleCode: like('styleCode'),
        styleName: like('styleName'),
        workerName: like('assigneeName'),
        productionOrderNo: like('productionOrderNo'),
        workOrderCode: like('workOrderCode'),
        ticketCode: eq('ticketCode'),
        receiveTimeStart: from('receiveTime'),
        receiveTimeEnd: until('receiveTime'),
      },
      showRow,
    ),
    'GET api/v1/work-orders/:id': one('workOrder', showWorkOrder),
    'GET api/v1/work-orders/:id/reportable-items': c => listOrRows(c, reportableItems(c)),
    'GET api/v1/work-orders/:id/reports': c => listOrRows(c, showReports(c)),
  },
});
