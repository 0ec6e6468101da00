import type { NewOutsourceOrder, OutsourceOrderDetail } from '@/api/OutsourceOrder';
import { t } from '@/app/i18n/i18n';
import { today } from '@/components/date/day';
import { nameOrId } from '@/components/values/nameOrId';
import { isNoAmount, parseNumber, round } from '@/components/values/number';
import type { QtyMatrix } from '@/components/values/QtyMatrix';
import { priceText } from '../price';
import { enteredLines, type SkuLine } from '../skuCells';

/** What is agreed with the factory, as it is typed. */
export type OutsourceTerms = {
  factoryId?: number;
  factoryName: string;
  /** Empty until another day than today is chosen, or where a saved order tells none. */
  orderDate: string;
  planDeliveryDate: string;
  unitPrice: string;
  remark: string;
  /** How many pieces of each colour and size go out. */
  qty: QtyMatrix;
};

export const noTerms = (): OutsourceTerms => ({
  factoryName: '',
  orderDate: '',
  planDeliveryDate: '',
  unitPrice: '',
  remark: '',
  qty: {},
});

export const termsOf = (order: OutsourceOrderDetail, qty: QtyMatrix): OutsourceTerms => ({
  factoryId: order.factoryId,
  factoryName: nameOrId(order.factoryName, order.factoryId),
  orderDate: order.orderDate ?? '',
  planDeliveryDate: order.planDeliveryDate ?? '',
  unitPrice: priceText(order.unitPrice),
  remark: order.remark ?? '',
  qty,
});

export function checkTerms({ factoryId, unitPrice, qty }: OutsourceTerms, lines: readonly SkuLine[]) {
  return {
    factoryId: factoryId ? undefined : t('common.placeholder.select', { field: t('terms.factory') }),
    qty: enteredLines(lines, qty).length ? undefined : t('outsourceOrder.create.qtyRequired'),
    unitPrice: isNoAmount(unitPrice) ? t('outsourceOrder.create.unitPriceInvalid') : undefined,
  };
}

/** The terms as they are sent. A price that nobody touched goes back as it came. */
export function termsBody(
  { factoryId, orderDate, planDeliveryDate, unitPrice, qty }: OutsourceTerms,
  lines: readonly SkuLine[],
  saved?: OutsourceOrderDetail,
) {
  const isSavedPrice = saved && unitPrice === priceText(saved.unitPrice);
  return {
    factoryId: factoryId as number,
    // A saved order that does not tell its day keeps it.
    orderDate: orderDate || (saved ? undefined : today()),
    planDeliveryDate: planDeliveryDate || undefined,
    unitPrice: isSavedPrice ? (saved.unitPrice ?? undefined) : round(parseNumber(unitPrice) ?? 0),
    skuItems: enteredLines(lines, qty).map(({ colorId, sizeId, entered }) => ({
      colorId,
      sizeId,
      sentQty: entered,
    })),
  } satisfies Partial<NewOutsourceOrder>;
}
