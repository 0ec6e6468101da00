import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { StocktakingRoutes } from './routes';

export const stocktakingScreens = lazyScreens<StocktakingRoutes>({
  StocktakingPlanList: () => import('./plan/StocktakingPlanListScreen'),
  StocktakingPlanCreate: () => import('./plan/StocktakingPlanCreateScreen'),
  StocktakingPlanDetail: () => import('./plan/StocktakingPlanDetailScreen'),
  StocktakingOrderList: () => import('./order/StocktakingOrderListScreen'),
  StocktakingOrderEdit: () => import('./order/StocktakingOrderEditScreen'),
  StocktakingOrderDetail: () => import('./order/StocktakingOrderDetailScreen'),
  StocktakingProcessList: () => import('./process/StocktakingProcessListScreen'),
  StocktakingProcessCreate: () => import('./process/StocktakingProcessCreateScreen'),
  StocktakingProcessDetail: () => import('./process/StocktakingProcessDetailScreen'),
});
