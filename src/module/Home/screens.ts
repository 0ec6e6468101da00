/*
 * Ties route names to screen modules, each imported only when its loader runs. `Home` has no
 * loader in this table.
 */
import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { HomeRoutes } from './routes';

export const homeScreens = lazyScreens<HomeRoutes>({
  TodoDetail: () => import('./TodoDetailScreen'),
  InventoryAlertList: () => import('./InventoryAlertListScreen'),
  QuickActionsCustomize: () => import('./QuickActionsCustomizeScreen'),
});
