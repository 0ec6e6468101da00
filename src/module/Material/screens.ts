import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { MaterialRoutes } from './routes';

export const materialScreens = lazyScreens<MaterialRoutes>({
  FabricList: () => import('./list/FabricListScreen'),
  FabricDetail: toCome,
  FabricEditor: toCome,
  AccessoryList: () => import('./list/AccessoryListScreen'),
  AccessoryDetail: toCome,
  AccessoryEditor: toCome,
  OtherMaterialList: () => import('./list/OtherMaterialListScreen'),
  OtherMaterialEditor: toCome,
});
