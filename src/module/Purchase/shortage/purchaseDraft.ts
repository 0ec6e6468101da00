import type { PurchaseDraftItem } from '@/api/ProductionOrder';
import type { PurchaseBatch } from '@/api/PurchaseOrderApi';
import { ifSet } from '@/api/query';
import type { MaterialType } from '@/api/records';
import { isCounted, totalAmountOf } from '@/components/material/materialRow';
import { groupBy } from '@/components/values/groupBy';
import { clean, numberText } from '@/components/values/number';
import { qtyOf, withUnit } from '@/components/values/quantity';
import { materialToSend, type PurchaseRow, rowsOf, termsToSend } from '../purchaseRow';

/** A material that a production order lacks. What is typed counts in purchase units. */
export type PurchaseDraftRow = PurchaseRow &
  Pick<PurchaseDraftItem, 'requireDate' | 'supplierId' | 'supplierName'>;

/** What is still to be bought is proposed; the rest can be ticked by hand. */
function proposalOf({ quantity, purchasedQty, remainingQty, ...line }: PurchaseDraftItem) {
  const rate = qtyOf(line.conversionRate) > 0 ? qtyOf(line.conversionRate) : 1;
  const toPurchaseUnit = (qty: unknown) => Math.round((qtyOf(qty) / rate) * 100) / 100;
  const needed = toPurchaseUnit(quantity);
  const lacking = Math.max(0, clean(qtyOf(quantity) - qtyOf(purchasedQty)));
  const remaining = toPurchaseUnit(numberText(remainingQty) ? remainingQty : lacking);
  const proposed = remaining > 0 ? remaining : needed;
  // 10 kilograms are not 10 metres.
  const purchaseUnitName = line.purchaseUnitName || (rate === 1 ? line.usageUnitName : undefined);
  return {
    ...line,
    purchaseUnitName,
    isTicked: remaining > 0,
    open: clean((qtyOf(quantity) - qtyOf(purchasedQty)) / rate),
    quantity: proposed > 0 ? proposed : undefined,
    note: `BOM 需 ${withUnit(needed || '-', purchaseUnitName)} · 已采购 ${toPurchaseUnit(purchasedQty)}`,
    lack: `剩 ${remaining}`,
  };
}

export const rowsOfDraft = (items: unknown, materialType: MaterialType): PurchaseDraftRow[] =>
  Array.isArray(items)
    ? rowsOf(
        items.map(item => proposalOf({ ...item, materialType })),
        ({ skuId, materialId }) => skuId ?? materialId,
      )
    : [];

/** The orders that are made of what is chosen: one for each supplier, those without one last. */
export const ordersOf = (rows: readonly PurchaseDraftRow[]) =>
  groupBy(rows.filter(isCounted), row => row.supplierId || undefined)
    .sort(([a = Number.POSITIVE_INFINITY], [b = Number.POSITIVE_INFINITY]) => a - b)
    .map(([supplierId, chosen]) => ({
      supplierId,
      name: chosen[0].supplierName || '未配置',
      count: chosen.length,
      amount: totalAmountOf(chosen),
    }));

type Source = Pick<PurchaseBatch, 'sourceOrderId' | 'sourceOrderCode' | 'category'>;

/** All lines in a row: the server makes an order for each supplier. */
export const batchOf = (
  { category, ...source }: Source,
  rows: readonly PurchaseDraftRow[],
): PurchaseBatch => ({
  ...source,
  category,
  items: rows.filter(isCounted).map(row => ({
    ...ifSet(row, 'supplierId', 'supplierName'),
    ...materialToSend(row),
    ...termsToSend(row),
    ...ifSet(row, 'requireDate'),
    ...source,
  })),
});
