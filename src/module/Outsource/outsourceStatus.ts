import type { OutsourceOrder, OutsourceOrderStatus } from '@/api/OutsourceOrder';
import { statusLooks } from '@/components/basic/statusLook';

/** Goods of these orders are still at the factory. */
export const DEFAULT_OUTSOURCE_STATUS_LIST: OutsourceOrderStatus[] = ['OUTSOURCED', 'PARTIAL_COMPLETED'];

export const canReceive = ({ status }: Pick<OutsourceOrder, 'status'>) =>
  DEFAULT_OUTSOURCE_STATUS_LIST.includes(status);

export const outsourceLook = statusLooks<OutsourceOrderStatus>({
  OUTSOURCED: 'primary',
  PARTIAL_COMPLETED: 'warning',
  COMPLETED: 'success',
  CANCELLED: 'neutral',
});
