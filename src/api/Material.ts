import type { Changes, WithPictures } from './records';

export type FabricSku = {
  id: number;
  colorName: string;
  colorCode?: string;
  colorHex?: string;
  price?: number;
  deleted?: 0 | 1;
};

export type Fabric = WithPictures & {
  id: number;
  code: string;
  name: string;
  /** 1 while enabled; a missing flag counts as enabled. */
  flag?: 0 | 1;
  categoryId?: number;
  categoryName?: string;
  composition?: string;
  supplierId?: number;
  supplierName?: string;
  remark?: string;
  enableUnitConversion?: boolean;
  purchaseUnit?: number;
  purchaseUnitLabel?: string;
  usageUnit?: number;
  usageUnitLabel?: string;
  unitLabel?: string;
  /** Usage units in one purchase unit. */
  conversionRate?: number;
  /** As typed: "150", "1.5m". */
  width?: string;
  rollLength?: number;
  shrinkageRate?: number;
  crossShrinkRate?: number;
  verticalShrinkRate?: number;
  emptyLossType?: 'fixed' | 'rate' | 'percent';
  emptyLossValue?: number;
  /** Weight in g/m². */
  specification?: number;
  paperTube?: number;
  tubeWeight?: number;
  /** Ids joined by ",". */
  imgIds?: string;
  skus?: FabricSku[];
  disabledSkus?: FabricSku[];
};

/** What its form saves; a colour without an id is new. */
export type FabricChanges = Changes<Omit<Fabric, 'skus'>> & { skus?: Partial<FabricSku>[] };

export type AccessorySku = {
  id: number;
  color?: string;
  spec?: string;
  price?: number;
  isDeleted?: 0 | 1;
};

export type Accessory = WithPictures & {
  id: number;
  code: string;
  name: string;
  status: 'active' | 'inactive';
  categoryId?: number;
  categoryName?: string;
  material?: string;
  supplierId?: number;
  supplierName?: string;
  unit?: number;
  unitLabel?: string;
  purchaseUnit?: number;
  purchaseUnitLabel?: string;
  usageUnit?: number;
  usageUnitLabel?: string;
  conversionUnit?: number;
  conversionUnitLabel?: string;
  enableUnitConversion?: boolean;
  conversionRate?: number;
  minOrder?: number;
  remark?: string;
  /** Ids joined by ",". */
  centerDocIds?: string;
  skuCount?: number;
  skus?: AccessorySku[];
  disabledSkus?: AccessorySku[];
};

export type AccessoryChanges = Changes<Omit<Accessory, 'skus'>> & { skus?: Partial<AccessorySku>[] };

export type OtherMaterial = {
  id: number;
  code: string;
  name: string;
  price?: number;
  sortOrder?: number;
  /** 1 while enabled. */
  flag: 0 | 1;
  createdDate?: string;
};
