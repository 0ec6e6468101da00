/*
 * Ties route names to functions that import their screens, so a module is loaded only once its
 * function is called. The paths are literals because the bundler resolves them at build time.
 */
import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { StatisticsRoutes } from './routes';

export const statisticsScreens = lazyScreens<StatisticsRoutes>({
  OutsourceStatistics: () => import('./OutsourceStatisticsScreen'),
  WorkerInHand: () => import('./inHand/WorkerInHandScreen'),
  OutsourceStatisticsDetail: () => import('./OutsourceStatisticsDetailScreen'),
  MaterialPurchaseSummary: () => import('./MaterialPurchaseSummaryScreen'),
  MaterialPurchaseSummaryDetail: () => import('./MaterialPurchaseSummaryDetailScreen'),
  SupplyTimelinessRate: () => import('./SupplyTimelinessRateScreen'),
  ProductionSummary: () => import('./ProductionSummaryScreen'),
});
