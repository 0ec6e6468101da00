import type { OutsourceOrderDetail } from '@/api/OutsourceOrder';
import { qtyOf, sumQty } from '@/components/values/quantity';

type Totals = Pick<OutsourceOrderDetail, 'totalSentQty' | 'totalReceivedQty' | 'skuItems'>;

/**
 * How many pieces went out, how many came back, how many are still out, and how far that is. What an order does not sum
 * up its lines tell.
 */
export function outsourceFigures({ totalSentQty, totalReceivedQty, skuItems = [] }: Totals) {
  const sent = Math.max(0, qtyOf(totalSentQty ?? sumQty(skuItems, line => line.sentQty)));
  const received = Math.max(0, qtyOf(totalReceivedQty ?? sumQty(skuItems, line => line.receivedQty)));
  const ratio = sent ? Math.min(received / sent, 1) : 0;
  return { sent, received, pending: Math.max(0, sent - received), ratio, percent: Math.round(ratio * 100) };
}
