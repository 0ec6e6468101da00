import type { PurchaseOrderItemVO, PurchaseOrderLine, PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import type { MaterialGridPickerResult } from '@/components/AppEvents';
import { isCounted, type MaterialRow } from '@/components/material/materialRow';
import { parseNumber } from '@/components/number';

export type PurchaseOrderFormItem = MaterialRow &
  Pick<PurchaseOrderLine, 'materialType' | 'skuId' | 'purchaseUnit' | 'usageUnit' | 'conversionRate'> & {
    key: string;
  };

export type PurchaseOrderDraft = {
  /** Chosen for a new order; one that exists keeps its own. */
  supplierId?: number;
  supplierName?: string;
  planArrivalDate: string;
  remark: string;
  items: PurchaseOrderFormItem[];
};

const formItemOf = (item: PurchaseOrderItemVO): PurchaseOrderFormItem => ({
  key: `r-${item.id}`,
  rowKey: `r-${item.id}`,
  materialId: item.materialId,
  materialType: item.materialType,
  materialCode: item.materialCode,
  materialName: item.materialName,
  skuId: item.skuId,
  colorCode: item.colorCode ?? undefined,
  colorName: item.colorName ?? undefined,
  specification: item.specification ?? undefined,
  displayName: `#${item.skuId ?? ''}`,
  purchaseUnit: item.purchaseUnit ?? undefined,
  usageUnit: item.usageUnit ?? undefined,
  conversionRate: item.conversionRate ?? undefined,
  unitName: item.purchaseUnitName ?? undefined,
  zvDocCaptions: item.zvDocCaptions ?? undefined,
  quantity: String(item.quantity ?? ''),
  unitPrice: String(item.unitPrice ?? ''),
});

export const draftOfOrder = (order: PurchaseOrderVO): PurchaseOrderDraft => ({
  planArrivalDate: order.planArrivalDate ?? '',
  remark: order.remark ?? '',
  items: (order.items ?? []).map(formItemOf),
});

/** What was picked again takes the new quantity and price in its place; everything else is added. */
export function withPicked(items: readonly PurchaseOrderFormItem[], picked: MaterialGridPickerResult) {
  const result = new Map(items.map(item => [`${item.materialId}-${item.skuId}`, item]));
  for (const { material, sku } of picked.items) {
    const key = `${material.id}-${sku.skuId}`;
    const { quantity, unitPrice } = sku;
    const held: PurchaseOrderFormItem = result.get(key) ?? {
      key,
      rowKey: key,
      materialId: material.id,
      materialType: picked.kind,
      materialCode: material.code,
      materialName: material.name,
      skuId: sku.skuId,
      colorCode: sku.colorCode,
      colorName: sku.colorName,
      colorHex: sku.colorHex,
      specification: sku.specification,
      displayName: `#${sku.skuId}`,
      purchaseUnit: material.purchaseUnit,
      usageUnit: material.usageUnit,
      unitName: material.purchaseUnitName,
      zvDocCaptions: material.zvDocCaptions,
      quantity,
    };
    result.set(key, { ...held, quantity, unitPrice });
  }
  return [...result.values()];
}

/** Lines of a new order that were emptied are left out of it. */
const isLeftOut = ({ quantity }: PurchaseOrderFormItem) => !quantity.trim() || parseNumber(quantity) === 0;

const itemsToSend = (items: PurchaseOrderFormItem[], isNew: boolean) =>
  isNew && items.some(isCounted) ? items.filter(item => !isLeftOut(item)) : items;

export function checkOrder({ supplierId, items }: PurchaseOrderDraft, saved?: PurchaseOrderVO) {
  const wrong = itemsToSend(items, !saved).find(item => !isCounted(item));
  return {
    supplierId: saved || supplierId ? undefined : '请选择供应商',
    items: !items.length ? '采购明细不能为空' : wrong && `「${wrong.materialName ?? ''}」数量必须大于 0`,
  };
}

/** An empty price is not sent; one that is no number goes as null. */
export const priceToSend = ({ unitPrice }: Pick<MaterialRow, 'unitPrice'>) =>
  unitPrice?.trim() ? (parseNumber(unitPrice) ?? null) : undefined;

const lineOf = (item: PurchaseOrderFormItem) => ({
  materialId: item.materialId ?? undefined,
  materialType: item.materialType,
  materialCode: item.materialCode ?? undefined,
  materialName: item.materialName ?? undefined,
  skuId: item.skuId,
  colorCode: item.colorCode ?? undefined,
  specification: item.specification ?? undefined,
  quantity: parseNumber(item.quantity) ?? 0,
  unitPrice: priceToSend(item),
  purchaseUnit: item.purchaseUnit,
  usageUnit: item.usageUnit,
  conversionRate: item.conversionRate,
});

export function bodyOfOrder(draft: PurchaseOrderDraft, saved?: PurchaseOrderVO) {
  const { supplierId, supplierName } = saved ?? draft;
  return {
    supplierId: supplierId ?? undefined,
    supplierName: supplierName ?? undefined,
    planArrivalDate: draft.planArrivalDate || undefined,
    // An emptied remark has to be sent, or the order would keep it.
    remark: draft.remark || (saved?.remark ? '' : undefined),
    items: itemsToSend(draft.items, !saved).map(lineOf),
  };
}
