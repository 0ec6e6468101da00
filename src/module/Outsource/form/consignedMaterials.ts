import type { NewOutsourceOrder } from '@/api/OutsourceOrder';
import type { BomSnapshotItem, BomUsage } from '@/api/ProductionOrder';
import type { MaterialType } from '@/api/records';
import { type PickedMaterialSku, pickedSkuText } from '@/components/picker/showMaterialSkuMultiPicker';
import { groupBy } from '@/components/values/groupBy';
import { clean } from '@/components/values/number';
import { sumQty } from '@/components/values/quantity';

type Pieces = { colorId: number; sizeId: number; sentQty: number };

/** A material that goes to the factory with the pieces. */
export type ConsignedMaterial = {
  key: string;
  materialId: number;
  materialSkuId: number;
  materialType: MaterialType;
  materialName: string;
  /** Its colour or `spec`, in words. */
  label: string;
  /** What the pieces take of it; 0 for one that was added by hand. */
  neededQty: number;
  quantity: number;
  unitName?: string;
  purchaseUnit?: number | string;
  isTicked: boolean;
  isManual: boolean;
};

/** What the user has done to the materials. */
export type MaterialChanges = {
  added: (PickedMaterialSku & { key: string })[];
  /** By the key of the material. A quantity that is missing follows the pieces. */
  own: { [key: string]: { quantity?: number; isLeftOut?: boolean; isRemoved?: boolean } | undefined };
};

const isSameId = (a: unknown, b: unknown) => String(a) === String(b);

const usagesOf = ({ materialType, fabricUsages, accessoryUsages }: BomSnapshotItem): readonly BomUsage[] =>
  (materialType === 'FABRIC' ? fabricUsages : accessoryUsages) ?? [];

/** What one piece takes: its size may have a usage of its own, else that of its colour counts. */
function usageOf(item: BomSnapshotItem, { colorId, sizeId }: Pieces) {
  const ofColor = usagesOf(item).filter(({ garmentColorId }) => isSameId(garmentColorId, colorId));
  const usage =
    ofColor.find(({ garmentSizeId }) => isSameId(garmentSizeId, sizeId)) ??
    ofColor.find(({ garmentSizeId }) => garmentSizeId === null || garmentSizeId === undefined);
  return usage?.quantity ?? 0;
}

/** What these pieces take of a material of the bill. */
export const consumptionOf = (item: BomSnapshotItem, pieces: readonly Pieces[]) =>
  sumQty(pieces, piece => piece.sentQty * usageOf(item, piece));

function labelOf(item: BomSnapshotItem, pieces: readonly Pieces[]) {
  const isUsed = ({ garmentColorId }: BomUsage) =>
    pieces.some(piece => isSameId(piece.colorId, garmentColorId));
  if (item.materialType === 'FABRIC') {
    const code = item.fabricUsages?.find(isUsed)?.colorCode;
    return code ? `#${code}` : '';
  }
  const { color, spec } = item.accessoryUsages?.find(isUsed) ?? {};
  return [color, spec].filter(Boolean).join(' / ');
}

const keyOf = ({ materialType, materialSkuId }: Pick<ConsignedMaterial, 'materialType' | 'materialSkuId'>) =>
  `${materialType}-${materialSkuId}`;

const isMaterial = ({ materialId, materialSkuId, materialType }: BomSnapshotItem) =>
  !!materialId && !!materialSkuId && (materialType === 'FABRIC' || materialType === 'ACCESSORY');

/**
 * The materials for these pieces: those that the bill asks for, then those added by hand. One that stands in
 * the bill too keeps what it was added with.
 */
export function consignedMaterials(
  bill: readonly BomSnapshotItem[],
  pieces: readonly Pieces[],
  { added, own }: MaterialChanges,
): ConsignedMaterial[] {
  const isAdded = new Set(added.map(({ key }) => key));
  const fromBill = groupBy(bill.filter(isMaterial), keyOf).flatMap(([key, items]) => {
    const neededQty = sumQty(items, item => consumptionOf(item, pieces));
    if (!neededQty || isAdded.has(key) || own[key]?.isRemoved) return [];
    const [{ materialId, materialSkuId, materialType, materialName, unitName }] = items;
    return {
      key,
      materialId,
      materialSkuId,
      materialType,
      unitName,
      neededQty,
      materialName: materialName ?? '',
      label: items.map(item => labelOf(item, pieces)).find(Boolean) ?? '',
      quantity: own[key]?.quantity ?? neededQty,
      isTicked: !own[key]?.isLeftOut,
      isManual: false,
    };
  });
  const byHand = added.map(material => ({
    key: material.key,
    materialId: material.materialId,
    materialSkuId: material.materialSkuId,
    materialType: material.materialType,
    materialName: material.materialName ?? '',
    label: pickedSkuText(material, ' '),
    neededQty: 0,
    quantity: own[material.key]?.quantity ?? 1,
    unitName: material.purchaseUnitName,
    purchaseUnit: material.purchaseUnit,
    isTicked: !own[material.key]?.isLeftOut,
    isManual: true,
  }));
  return [...fromBill, ...byHand];
}

/** Picks that stand in the list already are left out. */
export function newMaterials(picked: readonly PickedMaterialSku[], held: readonly ConsignedMaterial[]) {
  const known = new Set(held.map(({ key }) => key));
  return picked
    .map(material => ({ ...material, key: keyOf(material) }))
    .filter(({ key }) => !known.has(key) && known.add(key));
}

/** What is bought for the factory; nothing when no material is ticked. */
export function materialsBody(materials: readonly ConsignedMaterial[]): NewOutsourceOrder['materials'] {
  const sent = materials.filter(({ isTicked, quantity }) => isTicked && quantity > 0);
  if (!sent.length) return undefined;
  return sent.map(({ materialId, materialSkuId, materialType, quantity, purchaseUnit }) => ({
    materialId,
    materialSkuId,
    materialType,
    purchaseUnit,
    quantity: clean(quantity),
  }));
}
