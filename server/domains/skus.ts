import type { Ctx } from '../core/domain.ts';
import { label } from '../core/enums.ts';
import { dictName } from './dictionaries.ts';
import type { Accessory, Fabric, Sku } from './materials.ts';

/** The ids of a material's pictures, which fabrics and accessories keep under different names. */
export const pictureIds = (c: Ctx, materialId?: number) =>
  c.db.find<Fabric>('fabric', materialId)?.imgIds ??
  c.db.find<Accessory>('accessory', materialId)?.centerDocIds;

/** How a Sku is bought: from whom, in which units and for how much. */
export function purchaseTerms(c: Ctx, skuId: number) {
  const { materialId, price } = c.db.get<Sku>('sku', skuId);
  const fabric = c.db.find<Fabric>('fabric', materialId);
  const accessory = c.db.find<Accessory>('accessory', materialId);
  const material = fabric ?? accessory;
  const code = (unit?: number) => (unit === undefined ? undefined : String(unit));
  return {
    // Fabrics without a supplier have 0 there.
    supplierId: material?.supplierId || undefined,
    unitPrice: price,
    purchaseUnit: code(material?.purchaseUnit),
    usageUnit: code(fabric?.usageUnit ?? accessory?.unit),
    conversionRate: material?.conversionRate,
  };
}

export const unitName = (c: Ctx, skuId: number, unit?: string) =>
  c.db.find<Sku>('sku', skuId)?.materialType === 'FABRIC' ? label('FabricUnit', unit) : dictName(c, unit);
