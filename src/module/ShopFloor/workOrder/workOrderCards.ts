import type { WorkOrder } from '@/api/WorkOrderApi';
import { rowsOf } from '@/components/list/columns';
import { groupBy } from '@/components/values/groupBy';
import { round } from '@/components/values/number';
import { qtyOf, sumQty } from '@/components/values/quantity';

/** Work orders that are the same to whoever looks at the list. */
export type WorkOrderCardItem = {
  /** The first of them: what is done on the card is done to it alone. */
  primary: WorkOrder;
  totalPlanQty: number;
  totalQualifiedQty: number;
};

/** Work of one worker. */
type WorkOrderGroup = {
  assigneeName: string;
  items: WorkOrderCardItem[];
  /** How many work orders they are. */
  rawCount: number;
};

export const workerOf = ({ assigneeName }: WorkOrder) => assigneeName || '未分配';

/** One card holds work of one status: what it says and offers has to be true of all of it. */
const sameness = (work: WorkOrder) =>
  [
    workerOf(work),
    work.ticketCode,
    work.styleCode,
    work.colorName,
    work.sizeName,
    work.packageNo,
    work.productionOrderNo,
    work.processName,
    work.unitPrice,
    work.status,
  ].join('|');

/**
 * The work of each worker, page by page: what is on the list stays where it is when more comes. A worker whose
 * work goes on further down has another group there, unless nobody stands between the two.
 */
export function groupWorkOrders(works: readonly WorkOrder[], pageSize: number): WorkOrderGroup[] {
  const runs: [string, WorkOrder[]][] = [];
  for (const [worker, own] of rowsOf(works, pageSize).flatMap(page => groupBy(page, workerOf))) {
    const last = runs.at(-1);
    if (last?.[0] === worker) last[1].push(...own);
    else runs.push([worker, own]);
  }
  return runs.map(([assigneeName, own]) => ({
    assigneeName,
    rawCount: own.length,
    items: groupBy(own, sameness).map(([, same]) => ({
      primary: same[0],
      totalPlanQty: sumQty(same, ({ planQty }) => planQty),
      totalQualifiedQty: sumQty(same, ({ qualifiedQty }) => qualifiedQty),
    })),
  }));
}

/** What the pieces earn, in whole money: the good ones, or all planned ones while there are none. */
export function amountOf(unitPrice: number | undefined, qualifiedQty: number, planQty: number) {
  const amount = qtyOf(unitPrice) * (qualifiedQty || planQty);
  return amount ? String(round(amount, 0)) : '-';
}

/** What a worker earns with his good pieces, to the cent. */
export const wageOf = (unitPrice: number, qualifiedQty: number) => round(unitPrice * qualifiedQty).toFixed(2);

/** A row of the list: the name of a worker, or a card of the work below it. */
type ListRow = { key: string; group: WorkOrderGroup; card?: WorkOrderCardItem; isLast?: boolean };

/** The groups row by row, so that of a long group only what is near is drawn. */
export const listRows = (groups: readonly WorkOrderGroup[]): ListRow[] =>
  groups.flatMap(group => [
    { key: `worker ${group.items[0].primary.id}`, group },
    ...group.items.map((card, at) => ({
      key: String(card.primary.id),
      group,
      card,
      isLast: at === group.items.length - 1,
    })),
  ]);
