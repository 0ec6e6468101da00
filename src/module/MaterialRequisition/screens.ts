import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { MaterialRequisitionRoutes } from './routes';

export const materialRequisitionScreens = lazyScreens<MaterialRequisitionRoutes>({
  MaterialRequisitionList: () => import('./MaterialRequisitionListScreen'),
  MaterialRequisitionEditor: toCome,
  MaterialRequisitionDetail: () => import('./MaterialRequisitionDetailScreen'),
});
