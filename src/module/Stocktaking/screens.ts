import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { StocktakingRoutes } from './routes';

export const stocktakingScreens = lazyScreens<StocktakingRoutes>({
  StocktakingPlanList: () => import('./plan/StocktakingPlanListScreen'),
  StocktakingPlanCreate: toCome,
  StocktakingPlanDetail: toCome,
  StocktakingOrderList: () => import('./order/StocktakingOrderListScreen'),
  StocktakingOrderEdit: toCome,
  StocktakingOrderDetail: toCome,
  StocktakingProcessList: () => import('./process/StocktakingProcessListScreen'),
  StocktakingProcessCreate: toCome,
  StocktakingProcessDetail: toCome,
});
