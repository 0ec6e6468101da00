/*
 * Gives every inventory route a loader that imports its screen when called, so using this table
 * does not by itself pull in the code of the screens. A new route in `InventoryRoutes` gets its
 * loader here.
 */
import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { InventoryRoutes } from './routes';

export const inventoryScreens = lazyScreens<InventoryRoutes>({
  InventoryQuery: () => import('./stock/InventoryQueryScreen'),
  InventoryTransferListScreen: () => import('./transfer/InventoryTransferListScreen'),
  InventoryTransferOutDetailScreen: () => import('./transfer/InventoryTransferOutDetailScreen'),
  InventoryTransferInDetailScreen: () => import('./transfer/InventoryTransferInDetailScreen'),
  InventoryTransferEditScreen: () => import('./transfer/InventoryTransferEditScreen'),
  InventoryTransferReceiveScreen: () => import('./transfer/InventoryTransferReceiveScreen'),
});
