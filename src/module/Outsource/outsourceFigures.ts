import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { qtyOf } from '@/components/values/quantity';

type Totals = Pick<OutsourceOrder, 'totalSentQty' | 'totalReceivedQty'>;

/** How many pieces went out, how many came back, how many are still out, and how far that is. */
export function outsourceFigures({ totalSentQty, totalReceivedQty }: Totals) {
  const sent = Math.max(0, qtyOf(totalSentQty));
  const received = Math.max(0, qtyOf(totalReceivedQty));
  const ratio = sent ? Math.min(received / sent, 1) : 0;
  return { sent, received, pending: Math.max(0, sent - received), ratio, percent: Math.round(ratio * 100) };
}
