import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { countingQty } from '@/components/QtyMatrix';

type Totals = Pick<OutsourceOrder, 'totalSentQty' | 'totalReceivedQty'>;

/** How many pieces went out, how many came back, how many are still out, and how far that is. */
export function outsourceFigures({ totalSentQty, totalReceivedQty }: Totals) {
  const sent = countingQty(totalSentQty);
  const received = countingQty(totalReceivedQty);
  const ratio = sent ? Math.min(received / sent, 1) : 0;
  return { sent, received, pending: Math.max(0, sent - received), ratio, percent: Math.round(ratio * 100) };
}
