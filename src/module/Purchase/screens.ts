import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { PurchaseRoutes } from './routes';

export const purchaseScreens = lazyScreens<PurchaseRoutes>({
  PurchaseOrderList: toCome,
  PurchaseOrderDetail: toCome,
  PurchaseOrderEditor: toCome,
  PurchaseInboundList: toCome,
  PurchaseInboundDetail: toCome,
  PurchaseInboundEditor: toCome,
  GeneratePurchaseFromOrder: toCome,
  MaterialGridPicker: toCome,
});
