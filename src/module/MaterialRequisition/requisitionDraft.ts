import type { MaterialRequisition, RequisitionPreviewRow } from '@/api/MaterialRequisitionApi';
import type { MaterialType } from '@/api/records';
import { today } from '@/components/date/day';
import { textsOf } from '@/components/editor/texts';
import { dotColor, materialTypeOf } from '@/components/material/materialKind';
import { isCounted, type MaterialRow, withKeys } from '@/components/material/materialRow';
import { parseNumber } from '@/components/values/number';
import { qtyOf, withUnit } from '@/components/values/quantity';

/** A requisition that is changed, or what is proposed for a new one. */
export type RequisitionSource = Partial<Omit<MaterialRequisition, 'items'>> & {
  items?: readonly RequisitionPreviewRow[];
};

/** Fabric, where a requisition does not say what it hands out. */
export const kindOf = ({ materialType }: Pick<RequisitionSource, 'materialType'>): MaterialType =>
  materialTypeOf(materialType) ?? 'FABRIC';

type Line = MaterialRow & { key: string; materialId: number; materialSkuId: number };

export type RequisitionDraft = {
  factoryId?: number;
  factoryName: string;
  warehouseId?: number;
  warehouseName: string;
  requisitionDate: string;
  remark: string;
  items: Line[];
};

const linesOf = (items: readonly RequisitionPreviewRow[], type?: MaterialType): Line[] =>
  withKeys(items, ({ materialSkuId }) => materialSkuId).map(item => {
    const proposed = Math.max(0, qtyOf(item.quantity));
    return {
      ...item,
      rowKey: item.key,
      colorHex: dotColor(type, item.colorHex),
      isTicked: proposed > 0,
      quantity: proposed ? String(proposed) : '',
      note: `建议领 ${withUnit(proposed || '-', item.unitName)}`,
    };
  });

export const requisitionDraft = ({ items = [], ...source }: RequisitionSource = {}): RequisitionDraft => ({
  factoryId: source.factoryId,
  factoryName: source.factoryName ?? '',
  warehouseId: source.warehouseId,
  warehouseName: source.warehouseName ?? '',
  requisitionDate: source.requisitionDate?.slice(0, 10) ?? '',
  remark: source.remark ?? '',
  items: linesOf(items, source.materialType),
});

/** One that exists may have no factory. */
export const checkRequisition = (
  { items, warehouseId, factoryId }: RequisitionDraft,
  saved?: RequisitionSource,
) => ({
  items: items.some(isCounted) ? undefined : '请至少勾选一项物料并填写数量',
  warehouseId: warehouseId ? undefined : '请选择领料仓库',
  factoryId: factoryId || saved?.id ? undefined : '请选择工厂',
});

/** What is left out or has no quantity stays in the warehouse. */
export const requisitionBody = (draft: RequisitionDraft, saved?: RequisitionSource) => ({
  factoryId: draft.factoryId as number,
  warehouseId: draft.warehouseId as number,
  requisitionDate: draft.requisitionDate || today(),
  ...textsOf(draft, saved, 'remark'),
  items: draft.items.filter(isCounted).map(({ materialSkuId, materialId, quantity }) => ({
    materialSkuId,
    materialId,
    quantity: parseNumber(quantity) as number,
  })),
});
