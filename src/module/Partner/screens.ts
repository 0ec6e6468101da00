import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { PartnerRoutes } from './routes';

export const partnerScreens = lazyScreens<PartnerRoutes>({
  SupplierList: () => import('./SupplierListScreen'),
  SupplierEditor: toCome,
  FactoryList: () => import('./FactoryListScreen'),
  FactoryEditor: toCome,
  CustomerList: () => import('./CustomerListScreen'),
});
