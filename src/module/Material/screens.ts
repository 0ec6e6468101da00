import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { MaterialRoutes } from './routes';

export const materialScreens = lazyScreens<MaterialRoutes>({
  FabricList: () => import('./list/FabricListScreen'),
  FabricDetail: () => import('./detail/FabricDetailScreen'),
  FabricEditor: toCome,
  AccessoryList: () => import('./list/AccessoryListScreen'),
  AccessoryDetail: () => import('./detail/AccessoryDetailScreen'),
  AccessoryEditor: toCome,
  OtherMaterialList: () => import('./list/OtherMaterialListScreen'),
  OtherMaterialEditor: toCome,
});
