import type { ProcessItem, ProcessMetric, ProductionOrder } from '@/api/ProductionOrder';
import { qtyOf } from '@/components/values/quantity';

/** Done, under way, planned but not begun, not planned yet. */
export type PlanState = 'green' | 'blue' | 'orange' | 'gray';

export type PlannedProcess = {
  name: string;
  isOutsourced: boolean;
  state: PlanState;
  /** From 0 to 1, for the bar. */
  ratio: number;
  status: string;
  progress: string;
  foot: string;
};

type Metrics = ProductionOrder['processMetrics'];
type Steps = Pick<ProductionOrder, 'snapshotItems' | 'processRouteItems' | 'processMetrics'>;

/** The steps frozen with the order, else those of the style; an order frozen without steps has none. */
const plannedSteps = ({ snapshotItems, processRouteItems }: Steps) =>
  snapshotItems ?? processRouteItems ?? [];

function metricOf({ processId, sequence, processName }: Partial<ProcessItem>, at: number, metrics: Metrics) {
  const key = `${processId ?? at}-${sequence ?? at + 1}-${processName ?? ''}`;
  return metrics?.[key] ?? (processId == null ? undefined : metrics?.[processId]);
}

const statuses: Record<PlanState, string> = {
  green: '已完成',
  blue: '进行中',
  orange: '待开始',
  gray: '未开始',
};

const progressOf = (done: number, total: number) => ({
  ratio: total > 0 ? done / total : 0,
  progress: `${done}/${total} 件`,
});

function outsourced(sent: number, received: number, toReceive: number) {
  return {
    state: sent > 0 && received >= sent ? 'green' : 'blue',
    ...progressOf(received, sent),
    foot: `外协进行中${toReceive > 0 ? ` · 待回收 ${toReceive}` : ''}`,
  } as const;
}

function inHouse(task: number, done: number, inWork: number) {
  const progress = task > 0 ? progressOf(done, task) : { ratio: 0, progress: '—' };
  if (task > 0 && done >= task) return { state: 'green', ...progress, foot: '工序已完成' } as const;
  if (done > 0)
    return { state: 'blue', ...progress, foot: `进行中${inWork > 0 ? ` · 在制 ${inWork}` : ''}` } as const;
  if (task > 0) return { state: 'orange', ...progress, foot: '待开工' } as const;
  return { state: 'gray', ...progress, foot: '待排工序' } as const;
}

function plan(step: Partial<ProcessItem>, at: number, metrics: Metrics): PlannedProcess {
  const metric: Partial<ProcessMetric> = metricOf(step, at, metrics) ?? {};
  const sent = qtyOf(metric.outsourceSentQty);
  const received = qtyOf(metric.outsourceReceivedQty);
  const isOutsourced = sent > 0 || received > 0;
  const progress = isOutsourced
    ? outsourced(sent, received, qtyOf(metric.pendingRecoverOutsourceCount))
    : inHouse(qtyOf(metric.taskCount), qtyOf(metric.completedCount), qtyOf(metric.inProgressQty));
  return { name: step.processName || '-', isOutsourced, status: statuses[progress.state], ...progress };
}

/** How far each step of an order has come. */
export const processPlan = (order: Steps) =>
  plannedSteps(order).map((step, at) => plan(step, at, order.processMetrics));

/** Whether any step goes to factories; the server keeps those figures by process alone. */
export const hasOutsourcing = (order: Steps) =>
  plannedSteps(order).some(({ processId }) => {
    const metric = order.processMetrics?.[processId];
    return [metric?.outsourceSentQty, metric?.pendingOutsourceQty, metric?.pendingRecoverOutsourceCount].some(
      qty => qtyOf(qty) > 0,
    );
  });
