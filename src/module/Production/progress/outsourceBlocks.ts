/*
 * Turns an outsource order or a receipt into the block that the sheet shows: a title line, and
 * below it the quantities by colour and size. Both kinds share the grouping and the title pattern,
 * and differ in the quantity they read and in where factory and total come from.
 */
import type { OutsourceOrderDetail, RecoveryRecord } from '@/api/OutsourceOrder';
import type { ColorNames, Id, SizeNames } from '@/api/records';
import { formatNodeDate } from '@/components/date/format';
import { colorText, sizeText } from '@/components/grid/axis';
import { groupBy } from '@/components/values/groupBy';
import { qtyOf, sumQty } from '@/components/values/quantity';

type Size = { sizeName: string; qty: number };
type Color = { key: Id; colorName: string; sizes: Size[] };

/** What went to a factory with one order, or came back from it at one time. */
export type OutsourceBlock = { id: number; title: string; colors: Color[] };

function byColor<Item extends ColorNames & SizeNames>(
  items: readonly Item[] = [],
  read: (item: Item) => unknown,
): Color[] {
  // Filtering comes before grouping, so a colour whose sizes all count 0 gets no entry.
  const counting = items.filter(item => qtyOf(read(item)) > 0);
  // The id decides, then the name; items with neither fall into one group.
  const colors = groupBy(counting, ({ colorId, colorName }) => colorId ?? colorName ?? '');
  return colors.map(([key, sizes]) => ({
    key,
    colorName: colorText(sizes[0]),
    sizes: sizes.map(item => ({ sizeName: sizeText(item), qty: qtyOf(read(item)) })),
  }));
}

/**
 * An empty code or factory name becomes a dash too, not just a missing one.
 */
const titleOf = (code: string | undefined, factory: string | undefined, day: string, qty: unknown) =>
  `${code || '-'} · ${factory || '-'} · ${day} · 共 ${qty} 件`;

/**
 * The order's own total wins over the sum of its items, even when it is 0.
 */
export const sentBlock = (order: OutsourceOrderDetail): OutsourceBlock => ({
  id: order.id,
  title: titleOf(
    order.orderCode,
    order.factoryName,
    `下单 ${formatNodeDate(order.orderDate)}`,
    order.totalSentQty ?? sumQty(order.skuItems ?? [], ({ sentQty }) => sentQty),
  ),
  colors: byColor(order.skuItems, ({ sentQty }) => sentQty),
});

export function receivedBlock(
  record: RecoveryRecord,
  orders: readonly OutsourceOrderDetail[],
): OutsourceBlock {
  // May find nothing: during a reload the new orders are in place before the new receipts are.
  const order = orders.find(({ id }) => id === record.outsourceOrderId);
  const day = `接收 ${formatNodeDate(record.recoveryDate)}`;
  const total = sumQty(record.skuItems ?? [], ({ receivedQty }) => receivedQty);
  return {
    id: record.id,
    title: titleOf(record.recordCode, order?.factoryName, day, total),
    colors: byColor(record.skuItems, ({ receivedQty }) => receivedQty),
  };
}
