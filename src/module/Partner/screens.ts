import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { PartnerRoutes } from './routes';

export const partnerScreens = lazyScreens<PartnerRoutes>({
  SupplierList: () => import('./SupplierListScreen'),
  SupplierEditor: () => import('./SupplierEditorScreen'),
  FactoryList: () => import('./FactoryListScreen'),
  FactoryEditor: () => import('./FactoryEditorScreen'),
  CustomerList: () => import('./CustomerListScreen'),
});
