import { readAllPages } from '@/api/readPage';
import type {
  StocktakingApi,
  StocktakingOrderDetailVO,
  StocktakingPlanDetailVO,
  StocktakingProcessDetailVO,
} from '@/api/StocktakingApi';

const ROWS = 100;

/** A plan with its counts and what was executed of it. */
export type CountedPlan = {
  plan: StocktakingPlanDetailVO;
  orders: StocktakingOrderDetailVO[];
  processes: StocktakingProcessDetailVO[];
};

export async function readPlan(api: StocktakingApi, id: number): Promise<CountedPlan> {
  const plan = await api.getPlanDetail(id);
  const { warehouseId, code } = plan;
  const [orders, processes] = await Promise.all([
    readAllPages(page => api.queryOrderPage({ planId: id, ...page }), ROWS),
    // The server finds them by warehouse only.
    readAllPages(page => api.queryProcessPage({ warehouseId, ...page }), ROWS),
  ]);
  // A list may write ids as texts, or tell the code alone.
  const isOwn = ({ planId, planCode }: StocktakingProcessDetailVO) =>
    planId ? String(planId) === String(id) : !!planCode && planCode === code;
  return { plan, orders, processes: processes.filter(isOwn) };
}
