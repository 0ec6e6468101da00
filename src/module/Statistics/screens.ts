import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { StatisticsRoutes } from './routes';

export const statisticsScreens = lazyScreens<StatisticsRoutes>({
  OutsourceStatistics: () => import('./OutsourceStatisticsScreen'),
  WorkerInHand: toCome,
  OutsourceStatisticsDetail: toCome,
  MaterialPurchaseSummary: toCome,
  MaterialPurchaseSummaryDetail: toCome,
  SupplyTimelinessRate: toCome,
  ProductionSummary: toCome,
});
