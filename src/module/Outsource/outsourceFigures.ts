import type { OutsourceOrderDetail } from '@/api/OutsourceOrder';
import { qtyOf, sumQty } from '@/components/values/quantity';

type Totals = Pick<OutsourceOrderDetail, 'totalSentQty' | 'totalReceivedQty' | 'skuItems'>;

/** The order with its sums: what it does not sum up its lines tell. */
export const summedUp = <Order extends Totals>(order: Order): Order => ({
  ...order,
  totalSentQty: order.totalSentQty ?? (order.skuItems && sumQty(order.skuItems, line => line.sentQty)),
  totalReceivedQty:
    order.totalReceivedQty ?? (order.skuItems && sumQty(order.skuItems, line => line.receivedQty)),
});

/** How many pieces went out, how many came back, how many are still out, and how far that is. */
export function outsourceFigures(order: Totals) {
  const { totalSentQty, totalReceivedQty } = summedUp(order);
  const sent = Math.max(0, qtyOf(totalSentQty));
  const received = Math.max(0, qtyOf(totalReceivedQty));
  const ratio = sent ? Math.min(received / sent, 1) : 0;
  return { sent, received, pending: Math.max(0, sent - received), ratio, percent: Math.round(ratio * 100) };
}
