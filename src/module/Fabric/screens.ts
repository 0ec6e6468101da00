import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { FabricRoutes } from './routes';

export const fabricScreens = lazyScreens<FabricRoutes>({
  FabricList: toCome,
  FabricDetail: toCome,
  FabricEditor: toCome,
});
