import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { ShopFloorRoutes } from './routes';

export const shopFloorScreens = lazyScreens<ShopFloorRoutes>({
  FeiTicketList: () => import('./ticket/FeiTicketListScreen'),
  FeiTicketDetail: () => import('./ticket/FeiTicketDetailScreen'),
  FeiTicketSplit: toCome,
  WorkOrderList: () => import('./workOrder/WorkOrderListScreen'),
  WorkOrderDetail: () => import('./workOrder/WorkOrderDetailScreen'),
  WorkOrderReport: toCome,
  WorkOrderTransfer: toCome,
  ClaimRecord: () => import('./cutting/ClaimRecordScreen'),
});
