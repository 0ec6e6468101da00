import type { FeiTicketStatus } from '@/api/FeiTicketApi';
import { statusLooks } from '@/components/basic/statusLook';

export const FEI_TICKET_STATUS_LABEL: Partial<Record<string, string>> = {
  PENDING: '待开工',
  IN_PROGRESS: '进行中',
  COMPLETED: '已完成',
  SCRAPPED: '已报废',
};

export const ticketLook = statusLooks<FeiTicketStatus>(
  { PENDING: 'warning', IN_PROGRESS: 'primary', COMPLETED: 'success', SCRAPPED: 'neutral' },
  'warning',
);
