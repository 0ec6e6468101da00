import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { ProductionInboundRoutes } from './routes';

export const productionInboundScreens = lazyScreens<ProductionInboundRoutes>({
  ProductionInboundList: () => import('./list/ProductionInboundListScreen'),
  ProductionInboundCreate: toCome,
  ProductionInboundDetail: () => import('./detail/ProductionInboundDetailScreen'),
  ProductionInboundBatchSummary: toCome,
});
