import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { StocktakingRoutes } from './routes';

export const stocktakingScreens = lazyScreens<StocktakingRoutes>({
  StocktakingPlanList: toCome,
  StocktakingPlanCreate: toCome,
  StocktakingPlanDetail: toCome,
  StocktakingOrderList: toCome,
  StocktakingOrderEdit: toCome,
  StocktakingOrderDetail: toCome,
  StocktakingProcessList: toCome,
  StocktakingProcessCreate: toCome,
  StocktakingProcessDetail: toCome,
});
