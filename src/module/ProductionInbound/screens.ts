import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { ProductionInboundRoutes } from './routes';

export const productionInboundScreens = lazyScreens<ProductionInboundRoutes>({
  ProductionInboundList: () => import('./list/ProductionInboundListScreen'),
  ProductionInboundCreate: () => import('./create/ProductionInboundCreateScreen'),
  ProductionInboundDetail: () => import('./detail/ProductionInboundDetailScreen'),
  ProductionInboundBatchSummary: () => import('./batch/ProductionInboundBatchSummaryScreen'),
});
