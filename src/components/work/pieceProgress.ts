import type { WorkOrder } from '@/api/WorkOrderApi';
import { qtyOf } from '@/components/values/quantity';

export type WorkState = 'finished' | 'underWay' | 'waiting';

function stateOf(plan: number, done: number): WorkState {
  if (plan > 0 && done >= plan) return 'finished';
  return done > 0 ? 'underWay' : 'waiting';
}

/** How far a worker has come. More pieces than planned count as more than 100 %; without a plan there is no percentage. */
export function pieceProgress({ planQty, completedQty }: Pick<WorkOrder, 'planQty' | 'completedQty'>) {
  const plan = qtyOf(planQty);
  const done = qtyOf(completedQty);
  const ratio = plan > 0 ? done / plan : 0;
  return {
    plan,
    done,
    ratio,
    percent: plan > 0 ? `${Math.round(ratio * 100)}%` : undefined,
    state: stateOf(plan, done),
  };
}
