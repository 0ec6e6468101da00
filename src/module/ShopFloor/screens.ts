import { lazyScreens } from '@/app/navigation/lazyScreen';
import { toCome } from '@/app/navigation/toCome';
import type { ShopFloorRoutes } from './routes';

export const shopFloorScreens = lazyScreens<ShopFloorRoutes>({
  FeiTicketList: toCome,
  FeiTicketDetail: toCome,
  FeiTicketSplit: toCome,
  WorkOrderList: toCome,
  WorkOrderDetail: toCome,
  WorkOrderReport: toCome,
  WorkOrderTransfer: toCome,
  ClaimRecord: toCome,
});
