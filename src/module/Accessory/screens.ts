/*
 * Gives each route in `AccessoryRoutes` the same `toCome` loader; the type argument ties the keys
 * to the routes.
 */
import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { AccessoryRoutes } from './routes';

export const accessoryScreens = lazyScreens<AccessoryRoutes>({
  AccessoryList: toCome,
  AccessoryDetail: toCome,
  AccessoryEditor: toCome,
  OtherMaterialList: toCome,
  OtherMaterialEditor: toCome,
});
