import type { WorkOrder } from '@/api/WorkOrderApi';
import { groupBy } from '@/components/values/groupBy';

/** The work that one worker has in hand. */
type WorkerInHandGroup = { assigneeName: string; items: WorkOrder[] };

const latestFirst = (a: WorkOrder, b: WorkOrder) => (b.receiveTime ?? '').localeCompare(a.receiveTime ?? '');

/** Whoever holds most comes first, with what was taken on last. */
export const groupInHand = (works: readonly WorkOrder[]): WorkerInHandGroup[] =>
  groupBy(works, ({ assigneeName }) => assigneeName || '未分配')
    .map(([assigneeName, items]) => ({ assigneeName, items: items.toSorted(latestFirst) }))
    .toSorted((a, b) => b.items.length - a.items.length);

/** A row of the list: the name of a worker, or a piece of work below it. */
type InHandRow = { key: string; group: WorkerInHandGroup; work?: WorkOrder; isLast?: boolean };

/** The groups row by row, so that of a long group only what is near is drawn. */
export const rowsInHand = (groups: readonly WorkerInHandGroup[]): InHandRow[] =>
  groups.flatMap(group => [
    { key: `worker ${group.assigneeName}`, group },
    ...group.items.map((work, at) => ({
      key: String(work.id),
      group,
      work,
      isLast: at === group.items.length - 1,
    })),
  ]);
