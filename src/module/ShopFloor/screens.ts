import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { ShopFloorRoutes } from './routes';

export const shopFloorScreens = lazyScreens<ShopFloorRoutes>({
  FeiTicketList: () => import('./ticket/FeiTicketListScreen'),
  FeiTicketDetail: toCome,
  FeiTicketSplit: toCome,
  WorkOrderList: () => import('./workOrder/WorkOrderListScreen'),
  WorkOrderDetail: toCome,
  WorkOrderReport: toCome,
  WorkOrderTransfer: toCome,
  ClaimRecord: () => import('./cutting/ClaimRecordScreen'),
});
