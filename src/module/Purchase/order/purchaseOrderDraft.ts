import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { ifSet } from '@/api/query';
import { asRead } from '@/components/editor/texts';
import type { MaterialGridPickerResult } from '@/components/material/MaterialGridPickerResult';
import { isCounted, rowsOfNewBill } from '@/components/material/materialRow';
import { materialToSend, type PurchaseRow, rowsOf, termsToSend } from '../purchaseRow';

export type PurchaseOrderDraft = {
  /** Chosen for a new order; one that exists keeps its own. */
  supplierId?: number;
  supplierName?: string;
  planArrivalDate: string;
  remark: string;
  items: PurchaseRow[];
};

export const draftOfOrder = (order: PurchaseOrderVO): PurchaseOrderDraft => ({
  planArrivalDate: order.planArrivalDate ?? '',
  remark: order.remark ?? '',
  items: rowsOf(order.items ?? [], ({ skuId, materialId }) => skuId ?? materialId).map(row => ({
    ...row,
    displayName: row.skuId ? `#${row.skuId}` : undefined,
  })),
});

/** What was picked again takes the new quantity and price in its place; everything else is added. */
export function withPicked(items: readonly PurchaseRow[], { kind, items: picked }: MaterialGridPickerResult) {
  const rows = new Map(items.map(item => [item.key, item]));
  for (const { material, sku } of picked) {
    const key = `${material.id}-${sku.skuId}`;
    rows.set(key, {
      ...sku,
      ...ifSet(material, 'purchaseUnit', 'usageUnit', 'zvDocCaptions'),
      materialId: material.id,
      materialCode: material.code,
      materialName: material.name,
      key,
      rowKey: key,
      materialType: kind,
      unitName: material.purchaseUnitName,
      displayName: `#${sku.skuId}`,
    });
  }
  return [...rows.values()];
}

const itemsToSend = (items: readonly PurchaseRow[], saved?: PurchaseOrderVO) =>
  saved ? items : rowsOfNewBill(items);

export function checkOrder({ supplierId, items }: PurchaseOrderDraft, saved?: PurchaseOrderVO) {
  const wrong = itemsToSend(items, saved).find(item => !isCounted(item));
  return {
    supplierId: saved || supplierId ? undefined : '请选择供应商',
    items: !items.length ? '采购明细不能为空' : wrong && `「${wrong.materialName ?? ''}」数量必须大于 0`,
  };
}

export const bodyOfOrder = (draft: PurchaseOrderDraft, saved?: PurchaseOrderVO) => ({
  ver: saved?.ver,
  ...ifSet(saved ?? draft, 'supplierId', 'supplierName'),
  // What the server has as null arrives as missing; it is told the same again.
  ...asRead(saved, 'orderType'),
  planArrivalDate: draft.planArrivalDate || undefined,
  // An emptied remark has to be sent, or the order would keep it.
  remark: draft.remark || (saved?.remark ? '' : undefined),
  items: itemsToSend(draft.items, saved).map(item => ({ ...materialToSend(item), ...termsToSend(item) })),
});
