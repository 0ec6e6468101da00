import { lazyScreens } from '@/app/navigation/lazyScreen';
import type { ShopFloorRoutes } from './routes';

export const shopFloorScreens = lazyScreens<ShopFloorRoutes>({
  FeiTicketList: () => import('./ticket/FeiTicketListScreen'),
  FeiTicketDetail: () => import('./ticket/FeiTicketDetailScreen'),
  FeiTicketSplit: () => import('./ticket/FeiTicketSplitScreen'),
  WorkOrderList: () => import('./workOrder/WorkOrderListScreen'),
  WorkOrderDetail: () => import('./workOrder/WorkOrderDetailScreen'),
  WorkOrderReport: () => import('./workOrder/WorkOrderReportScreen'),
  WorkOrderTransfer: () => import('./workOrder/WorkOrderTransferScreen'),
  ClaimRecord: () => import('./cutting/ClaimRecordScreen'),
});
