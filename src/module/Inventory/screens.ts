import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { InventoryRoutes } from './routes';

export const inventoryScreens = lazyScreens<InventoryRoutes>({
  InventoryQuery: () => import('./stock/InventoryQueryScreen'),
  InventoryTransferListScreen: toCome,
  InventoryTransferOutDetailScreen: toCome,
  InventoryTransferInDetailScreen: toCome,
  InventoryTransferEditScreen: toCome,
  InventoryTransferReceiveScreen: toCome,
});
