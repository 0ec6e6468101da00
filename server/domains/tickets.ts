/*
 * Lists tickets and shows one with its progress through the steps of its production order.
 * Progress isn't stored on the ticket: it is worked out on each call from the work orders holding
 * its pieces and from the reports on them. The path runs from worksOf to pieceStatus for single
 * pieces, then to ticketStatus for the whole, while stepOf looks at the same work orders step by
 * step. A scrapped ticket overrides whatever its work orders say about pieces and status.
 */
import { type Ctx, domain, type Row } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, oneOf, until } from '../core/routes.ts';
import type { RouteStep } from './bom.ts';
import type { CuttingOrder } from './cuttingOrders.ts';
import { captions } from './documents.ts';
import { type OutsourceOrder, outsourceStatus } from './outsourcing.ts';
import type { ProductionOrder } from './production.ts';
import { stepsOf } from './productionRules.ts';
import type { Style } from './styles.ts';
import { reportsOf, showWorkOrder, type WorkOrder, workOrderStatus } from './workOrders.ts';

/** A bundle of cut pieces that stays together through the sewing halls. */
export interface Ticket extends Row {
  ticketCode: string;
  scrapped: boolean;
  /**
   * Set to 1 once pieces were split off; the ticket still exists and holds the remaining pieces.
   */
  isDissolved: 0 | 1;
  productionOrderId: number;
  /**
   * Left out when the ticket doesn't come from a cutting order, in which case isCut is false for
   * it.
   */
  cuttingOrderId?: number;
  colorId: number;
  sizeId: number;
  packageNo: string;
  packageCapacity?: number;
  items: { id: number; itemCode: string; itemSeq: number }[];
  /**
   * The ticket this one was split from.
   */
  parentId?: number;
  createdByName: string;
  createdDate: string;
}

const orderOf = (c: Ctx, { productionOrderId }: Ticket) =>
  c.db.get<ProductionOrder>('productionOrder', productionOrderId);

/** Work orders that hold any of the ticket's pieces; pieces that were split off stay with theirs. */
function worksOf(c: Ctx, ticket: Ticket) {
  // Matching by piece and not only by ticketId lets a split-off ticket find the work order that
  // was handed out before the split, since that order still carries the old ticket's id.
  const pieces = new Set(ticket.items.map(({ id }) => id));
  const withPieces = c.db
    .where<WorkOrder>('workOrder', 'productionOrderId', ticket.productionOrderId)
    .filter(({ cancelled, pieceIds }) => !cancelled && pieceIds.some(id => pieces.has(id)));
  // Work handed out under this ticket counts too, even if all its pieces have since moved to
  // another ticket.
  const own = c.db.where<WorkOrder>('workOrder', 'ticketId', ticket.id);
  // The Set drops an order found both ways. It compares by identity, so it relies on both lookups
  // giving the same row objects.
  return [...new Set([...withPieces, ...own.filter(({ cancelled }) => !cancelled)])];
}

/** A piece is done when the last step that can be reported was. */
function pieceStatus(c: Ctx, ticket: Ticket) {
  const works = worksOf(c, ticket);
  // Steps with a standard time of '0' are never reported. With times '12', '30', '0' the second
  // step decides; if every step has '0', no piece can become COMPLETED.
  const lastStep = stepsOf(c, orderOf(c, ticket)).findLast(({ standardTime }) => standardTime !== '0');
  // Only the deciding step matters here: a piece reported there is finished even when an earlier
  // step has no report.
  const finished = new Set(
    works
      .filter(({ processId }) => processId === lastStep?.processId)
      .flatMap(work => reportsOf(c, work).map(({ pieceId }) => pieceId)),
  );
  const begun = new Set(works.flatMap(({ pieceIds }) => pieceIds));
  // Hands back a function so that the two sets are built once per ticket and not again for each
  // piece.
  return (id: number) => {
    if (ticket.scrapped) return 'CANCELLED';
    if (finished.has(id)) return 'COMPLETED';
    return begun.has(id) ? 'IN_PROGRESS' : 'PENDING';
  };
}

/**
 * Sums up the pieces: if they all agree, the ticket has their status, and any mixture is
 * IN_PROGRESS, so one COMPLETED beside one PENDING gives IN_PROGRESS. A ticket without pieces is
 * PENDING. Scrapped tickets leave first, because their pieces would answer CANCELLED and not
 * SCRAPPED.
 */
export function ticketStatus(c: Ctx, ticket: Ticket) {
  if (ticket.scrapped) return 'SCRAPPED';
  const statusOf = pieceStatus(c, ticket);
  const statuses = new Set(ticket.items.map(({ id }) => statusOf(id)));
  if (statuses.size > 1) return 'IN_PROGRESS';
  return [...statuses][0] ?? 'PENDING';
}

/** The ticket with what its list is searched by. */
function ticketRow(c: Ctx, ticket: Ticket) {
  const { orderCode, orderDate, styleId } = orderOf(c, ticket);
  return { ...ticket, orderCode, orderDate, styleId, status: ticketStatus(c, ticket) };
}

type TicketRow = ReturnType<typeof ticketRow>;

/**
 * Rows come out in reverse order of the table. It is safe to reverse in place, as map has just
 * made a new array.
 */
const ticketRows = (c: Ctx) =>
  c.db.sum('tickets', () =>
    c.db
      .all<Ticket>('ticket')
      .map(ticket => ticketRow(c, ticket))
      .reverse(),
  );

function showRow({ orderDate, scrapped, ...ticket }: TicketRow, c: Ctx) {
  // The status of pieces depends on scrapped, so it is put back for this call although the answer
  // leaves it out.
  const statusOf = pieceStatus(c, { scrapped, ...ticket });
  return {
    ...named(c, { ...ticket, styleColorId: ticket.colorId }),
    cuttingOrderCode: c.db.find<CuttingOrder>('cuttingOrder', ticket.cuttingOrderId)?.cuttingCode,
    quantity: ticket.items.length,
    items: ticket.items.map(item => ({ ...item, status: statusOf(item.id) })),
  };
}

/** A bundle that was cut has its first step behind it. */
export const isCut = (c: Ctx, ticket: Ticket, processId: number) =>
  !ticket.scrapped &&
  ticket.cuttingOrderId !== undefined &&
  stepsOf(c, orderOf(c, ticket))[0]?.processId === processId;

/**
 * Shows how far the ticket is with one step of the route. Cutting is the special case: a ticket
 * from a cutting order has its first step behind it without any work order, so all its pieces
 * count as done by whoever created the ticket.
 */
function stepOf(c: Ctx, ticket: Ticket, { processId, sequence, standardTime }: RouteStep) {
  const pieces = new Set(ticket.items.map(({ id }) => id));
  const works = worksOf(c, ticket).filter(work => work.processId === processId);
  // A work order may also hold pieces that now belong to another ticket; their reports must not
  // count towards this one.
  const reports = works.flatMap(work => reportsOf(c, work)).filter(({ pieceId }) => pieces.has(pieceId));
  const planQty = ticket.items.length;
  // A first step with standard time '0' isn't caught here and ends up as SKIPPED below.
  if (isCut(c, ticket, processId) && standardTime !== '0') {
    const { createdByName: operatorName, createdDate: operateTime } = ticket;
    const done = { planQty, completedQty: planQty, status: 'COMPLETED', operatorName, operateTime };
    return { ...named(c, { processId, sequence }), ...done };
  }
  // The order of the tests matters. Of 10 planned pieces, 4 reports give PARTIAL and 10 give
  // COMPLETED; without reports the step is RECEIVED as soon as one work order has left PENDING,
  // and DISPATCHED before that.
  const state = () => {
    if (standardTime === '0') return 'SKIPPED';
    if (works.length === 0) return 'PENDING';
    if (reports.length > 0) return reports.length < planQty ? 'PARTIAL' : 'COMPLETED';
    return works.some(work => workOrderStatus(c, work) !== 'PENDING') ? 'RECEIVED' : 'DISPATCHED';
  };
  // The operator is the assignee of the first work order found, even if several share the step.
  // The time is that of the last report in the list, or the receive time while there is none.
  return {
    ...named(c, { processId, sequence }),
    planQty,
    completedQty: reports.length,
    status: state(),
    operatorName: works[0] && named(c, { assigneeId: works[0].assigneeId }).assigneeName,
    operateTime: reports.at(-1)?.reportedAt ?? works[0]?.receiveTime,
  };
}

/** Outside work on the colour and size of this ticket. */
const outsourcedAs = (c: Ctx, ticket: Ticket) =>
  c.db
    .where<OutsourceOrder>('outsourceOrder', 'productionOrderId', ticket.productionOrderId)
    .flatMap(order => {
      const line = order.skuItems.find(
        ({ colorId, sizeId }) => colorId === ticket.colorId && sizeId === ticket.sizeId,
      );
      // An empty list makes flatMap leave the order out.
      if (!line) return [];
      const { processName, factoryName } = named(c, order);
      const status = outsourceStatus(c, order);
      // The quantity is what was sent for the whole colour and size, which can be more than this
      // ticket holds.
      return {
        outsourceOrderCode: order.orderCode,
        status,
        processName,
        factoryName,
        quantity: line.sentQty,
      };
    });

const asRelative = ({ id, ticketCode, items }: Ticket) => ({ id, ticketCode, quantity: items.length });

/**
 * The ticket goes through ticketRow first, because showRow expects the order's fields and the
 * computed status along with it.
 */
function showDetail(ticket: Ticket, c: Ctx) {
  const order = orderOf(c, ticket);
  const parent = c.db.find<Ticket>('ticket', ticket.parentId);
  return {
    ...showRow(ticketRow(c, ticket), c),
    ...captions(c, { styleCenterDocIds: c.db.find<Style>('style', order.styleId)?.centerDocIds }),
    processes: stepsOf(c, order).map(step => stepOf(c, ticket, step)),
    workOrders: worksOf(c, ticket).map(work => showWorkOrder(work, c)),
    outsourceRels: outsourcedAs(c, ticket),
    parentTicket: parent && asRelative(parent),
    childTickets: c.db.where<Ticket>('ticket', 'parentId', ticket.id).map(asRelative),
  };
}

export default domain({
  tables: { ticket: '菲票' },
  routes: {
    'POST api/v1/fei-tickets/list': list(
      ticketRows,
      {
        orderCreatedDateStart: from('orderDate'),
        orderCreatedDateEnd: until('orderDate'),
        statusList: oneOf('status'),
        isDissolved: eq('isDissolved'),
        styleKeyword: like('styleCode', 'styleName'),
        orderCode: like('orderCode'),
        ticketCode: like('ticketCode'),
        orderId: eq('productionOrderId'),
        cuttingOrderId: eq('cuttingOrderId'),
        styleId: eq('styleId'),
        styleCode: like('styleCode'),
        styleName: like('styleName'),
      },
      showRow,
    ),
    'GET api/v1/fei-tickets/:id': one('ticket', showDetail),
  },
});
