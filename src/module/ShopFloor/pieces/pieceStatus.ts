import type { TicketPiece } from '@/api/FeiTicketApi';
import { statusLooks } from '@/components/basic/statusLook';

const labels: Partial<Record<string, string>> = {
  IN_PROGRESS: '进行中',
  COMPLETED: '已完成',
  PENDING: '待加工',
  CANCELLED: '已取消',
};

export const itemStatusLabel = (status = '') => labels[status] ?? (status || '-');

export const pieceLook = statusLooks<string>(
  { IN_PROGRESS: 'primary', COMPLETED: 'success', PENDING: 'warning', CANCELLED: 'neutral' },
  'warning',
);

/** The number of a piece in its bundle; its place in the list, where it has none. */
export const pieceNumber = ({ itemSeq }: Pick<TicketPiece, 'itemSeq'>, at: number) =>
  `件号 #${itemSeq ?? at + 1}`;
