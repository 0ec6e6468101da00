import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { MaterialRoutes } from './routes';

export const materialScreens = lazyScreens<MaterialRoutes>({
  FabricList: () => import('./list/FabricListScreen'),
  FabricDetail: () => import('./detail/FabricDetailScreen'),
  FabricEditor: () => import('./editor/FabricEditorScreen'),
  AccessoryList: () => import('./list/AccessoryListScreen'),
  AccessoryDetail: () => import('./detail/AccessoryDetailScreen'),
  AccessoryEditor: () => import('./editor/AccessoryEditorScreen'),
  OtherMaterialList: () => import('./list/OtherMaterialListScreen'),
  OtherMaterialEditor: () => import('./editor/OtherMaterialEditorScreen'),
});
