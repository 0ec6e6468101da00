import { type Ctx, round } from '../core/domain.ts';
import { label } from '../core/enums.ts';
import { named } from '../core/links.ts';
import { axisEntry, dictName } from './dictionaries.ts';
import type { Accessory, Fabric } from './materials.ts';
import type { OtherMaterial } from './otherMaterials.ts';
import type { Process } from './workers.ts';

/** Material for one colour of the garment; without a size it holds for every size that has none of its own. */
export interface Usage {
  id: number;
  garmentColorId: number;
  garmentSizeId?: number;
  materialSkuId: number;
  quantity: number;
}

export interface BomLine {
  id: number;
  materialType: 'FABRIC' | 'ACCESSORY' | 'OTHER';
  materialId: number;
  sortOrder?: number;
  usageType: string;
  fabricTypeLabel?: string;
  /** For one garment; 0 when it differs by size. */
  quantity: number;
  lossRate?: number;
  usages: Usage[];
}

export interface SizeSpec {
  id: number;
  positionName: string;
  rowOrder: number;
  sizeName: string;
  colOrder: number;
  measureValue?: string;
  extraCol1?: string;
  tolerance?: string;
  toleranceRange?: string;
  extraCol2?: string;
}

export interface Bom {
  processKind?: 'FABRIC' | 'YARN';
  styleType?: string;
  fabricComposition?: string;
  patternMakerName?: string;
  sampleMakerName?: string;
  merchandiserName?: string;
  items: BomLine[];
  sizeSpecs: SizeSpec[];
}

export interface RouteStep {
  id: number;
  processId: number;
  sequence?: number;
  sortOrder: number;
  unitPrice?: number;
  /** "0" marks a step that can't be reported. */
  standardTime: string;
  remark?: string;
}

/** Treatment of the fabric before it is cut. */
export interface Preprocess {
  id: number;
  sortOrder: number;
  preprocessMethodName: string;
  factoryId?: number;
  unitPrice?: number;
}

export interface Pieces {
  colorId: number;
  sizeId: number;
  qty: number;
}

/** What a quantity of pieces takes of each Sku, in usage units and without loss. */
export function materialNeed(lines: readonly BomLine[], pieces: readonly Pieces[]) {
  const need = new Map<number, number>();
  for (const { usages } of lines) {
    for (const { colorId, sizeId, qty } of pieces) {
      const ofColor = usages.filter(usage => usage.garmentColorId === colorId);
      const ofSize = ofColor.filter(usage => usage.garmentSizeId === sizeId);
      for (const { materialSkuId, quantity } of ofSize.length > 0
        ? ofSize
        : ofColor.filter(u => !u.garmentSizeId)) {
        need.set(materialSkuId, round((need.get(materialSkuId) ?? 0) + qty * quantity));
      }
    }
  }
  return need;
}

/** A line with the names of its material, of whichever table. */
export function showBomLine(c: Ctx, { usages, ...line }: BomLine) {
  const fabric = c.db.find<Fabric>('fabric', line.materialId);
  const accessory = c.db.find<Accessory>('accessory', line.materialId);
  const material = fabric ?? accessory ?? c.db.find<OtherMaterial>('otherMaterial', line.materialId);
  const colors = new Set(usages.map(({ garmentColorId }) => axisEntry(c, 'color', garmentColorId)?.name));
  return {
    ...line,
    materialCode: material?.code,
    materialName: material?.name,
    unitName: fabric ? label('FabricUnit', fabric.usageUnit) : dictName(c, accessory?.unit),
    specification: fabric?.width,
    composition: fabric?.composition ?? accessory?.material,
    applicableColorNames: [...colors].join('、'),
  };
}

export function showRouteStep(c: Ctx, step: RouteStep) {
  const parentId = c.db.find<Process>('process', step.processId)?.parentId;
  return { ...named(c, step), parentProcessName: c.db.find<Process>('process', parentId)?.name };
}
