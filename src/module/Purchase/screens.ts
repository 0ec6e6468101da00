import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { PurchaseRoutes } from './routes';

export const purchaseScreens = lazyScreens<PurchaseRoutes>({
  PurchaseOrderList: () => import('./order/PurchaseOrderListScreen'),
  PurchaseOrderDetail: () => import('./order/PurchaseOrderDetailScreen'),
  PurchaseOrderEditor: () => import('./order/PurchaseOrderEditorScreen'),
  PurchaseInboundList: () => import('./inbound/PurchaseInboundListScreen'),
  PurchaseInboundDetail: () => import('./inbound/PurchaseInboundDetailScreen'),
  PurchaseInboundEditor: () => import('./inbound/PurchaseInboundEditorScreen'),
  GeneratePurchaseFromOrder: () => import('./shortage/GeneratePurchaseFromOrderScreen'),
  MaterialGridPicker: () => import('./materials/MaterialGridPickerScreen'),
});
