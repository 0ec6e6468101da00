import type { FeiTicketStatus } from '@/api/FeiTicketApi';
import { StatusTag } from '@/components/basic/StatusTag';
import { FEI_TICKET_STATUS_LABEL, ticketLook } from './ticketStatus';

export const TicketStatusTag = ({ status }: { status: FeiTicketStatus }) => (
  <StatusTag tone={ticketLook(status).tone} label={FEI_TICKET_STATUS_LABEL[status] ?? status} dot />
);
