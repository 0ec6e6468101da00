import type { WorkOrder } from '@/api/WorkOrderApi';
import { groupBy } from '@/components/groupBy';
import { round } from '@/components/number';
import { qtyOf, sumQty } from '@/components/quantity';

/** Work orders that are the same to whoever looks at the list. */
export type WorkOrderCardItem = {
  key: string;
  /** The first of them: what is done on the card is done to it alone. */
  primary: WorkOrder;
  totalPlanQty: number;
  totalQualifiedQty: number;
};

/** The work of one worker. */
type WorkOrderGroup = {
  assigneeName: string;
  items: WorkOrderCardItem[];
  /** How many work orders they are. */
  rawCount: number;
};

const workerOf = ({ assigneeName }: WorkOrder) => assigneeName || '未分配';

/** One card holds work of one status: what it says and offers has to be true of all of it. */
const keyOf = (work: WorkOrder) =>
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

export const groupWorkOrders = (works: readonly WorkOrder[]): WorkOrderGroup[] =>
  groupBy(works, workerOf).map(([assigneeName, own]) => ({
    assigneeName,
    rawCount: own.length,
    items: groupBy(own, keyOf).map(([key, same]) => ({
      key,
      primary: same[0],
      totalPlanQty: sumQty(same, ({ planQty }) => planQty),
      totalQualifiedQty: sumQty(same, ({ qualifiedQty }) => qualifiedQty),
    })),
  }));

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
    { key: group.assigneeName, group },
    ...group.items.map((card, at) => ({ key: card.key, group, card, isLast: at === group.items.length - 1 })),
  ]);
