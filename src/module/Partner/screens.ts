import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { PartnerRoutes } from './routes';

export const partnerScreens = lazyScreens<PartnerRoutes>({
  SupplierList: toCome,
  SupplierEditor: toCome,
  FactoryList: toCome,
  FactoryEditor: toCome,
  CustomerList: toCome,
});
