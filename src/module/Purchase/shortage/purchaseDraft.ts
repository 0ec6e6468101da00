import type { PurchaseDraftItem } from '@/api/ProductionOrder';
import type { PurchaseBatch } from '@/api/PurchaseOrderApi';
import { groupBy } from '@/components/groupBy';
import { isCounted, type MaterialRow, totalAmountOf } from '@/components/material/materialRow';
import { clean, parseNumber } from '@/components/number';
import { qtyOf } from '@/components/quantity';
import { priceToSend } from '../order/purchaseOrderDraft';

/** A material that a production order lacks. What is typed counts in purchase units. */
export type PurchaseDraftRow = MaterialRow &
  Pick<
    PurchaseDraftItem,
    'skuId' | 'purchaseUnit' | 'usageUnit' | 'conversionRate' | 'requireDate' | 'supplierId' | 'supplierName'
  > & { key: string };

const textOf = (number: number) => (number > 0 ? String(number) : '');

/** What is still to be bought is proposed; the rest can be ticked by hand. */
function rowOf(line: PurchaseDraftItem, index: number): PurchaseDraftRow {
  const { purchaseUnitName, usageUnitName, materialId, skuId } = line;
  const key = `r-${index}-${skuId ?? materialId ?? index}`;
  const rate = qtyOf(line.conversionRate) > 0 ? qtyOf(line.conversionRate) : 1;
  const toPurchaseUnit = (qty: unknown) => Math.round((qtyOf(qty) / rate) * 100) / 100;
  const needed = toPurchaseUnit(line.quantity);
  const purchased = toPurchaseUnit(line.purchasedQty);
  const remaining = toPurchaseUnit(
    line.remainingQty ?? Math.max(0, clean(qtyOf(line.quantity) - qtyOf(line.purchasedQty))),
  );
  const unitName = purchaseUnitName || usageUnitName;
  return {
    key,
    rowKey: key,
    materialId,
    skuId,
    materialCode: line.materialCode,
    materialName: line.materialName,
    colorCode: line.colorCode,
    colorName: line.colorName,
    colorHex: line.colorHex,
    specification: line.specification,
    purchaseUnit: line.purchaseUnit,
    usageUnit: line.usageUnit,
    conversionRate: line.conversionRate,
    requireDate: line.requireDate,
    supplierId: line.supplierId,
    supplierName: line.supplierName,
    unitName,
    isTicked: remaining > 0,
    quantity: textOf(remaining > 0 ? remaining : needed),
    unitPrice: String(line.unitPrice ?? ''),
    note: [`BOM 需 ${needed || '-'} ${unitName ?? ''}`.trim(), `已采购 ${purchased}`].join(' · '),
    lack: `剩 ${remaining}`,
  };
}

export const rowsOfDraft = (items: unknown) =>
  Array.isArray(items) ? (items as PurchaseDraftItem[]).map(rowOf) : [];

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
export function batchOf({ category, ...source }: Source, rows: readonly PurchaseDraftRow[]): PurchaseBatch {
  const items = rows.filter(isCounted).map(row => ({
    supplierId: row.supplierId,
    supplierName: row.supplierName,
    materialId: row.materialId ?? undefined,
    skuId: row.skuId,
    materialType: category,
    materialCode: row.materialCode ?? undefined,
    materialName: row.materialName ?? undefined,
    colorCode: row.colorCode ?? undefined,
    specification: row.specification ?? undefined,
    quantity: parseNumber(row.quantity) ?? 0,
    purchaseUnit: row.purchaseUnit,
    usageUnit: row.usageUnit,
    conversionRate: row.conversionRate,
    unitPrice: priceToSend(row),
    requireDate: row.requireDate,
    ...source,
  }));
  return { ...source, category, items };
}
