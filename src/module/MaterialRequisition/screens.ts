import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { MaterialRequisitionRoutes } from './routes';

export const materialRequisitionScreens = lazyScreens<MaterialRequisitionRoutes>({
  MaterialRequisitionList: () => import('./MaterialRequisitionListScreen'),
  MaterialRequisitionEditor: () => import('./MaterialRequisitionEditorScreen'),
  MaterialRequisitionDetail: () => import('./MaterialRequisitionDetailScreen'),
});
