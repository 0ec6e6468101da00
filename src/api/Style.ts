import type { Numeric, WithPictures } from './records';

export type Style = WithPictures & {
  id: number;
  ver: number;
  code: string;
  name: string;
  /** The reverse of other records: 0 while enabled, 1 when disabled. */
  flag: 0 | 1;
  brandid?: number;
  brandName?: string;
  season?: number;
  seasonName?: string;
  wave?: number;
  waveName?: string;
  unit?: number;
  unitName?: string;
  classid?: number;
  className?: string;
  year?: number;
  /** A day, on some styles with a time. */
  marketdate?: string;
  /** Ids joined by ",", like the two below. */
  centerDocIds?: string;
  colorids?: string;
  sizeids?: string;
  createoptime?: string;
};

/** A colour or size of the style; `sid` is its id everywhere else. */
export type StyleAxisItem = { id: number; sid: number; name: string; disorder?: number; parentid?: number };

export type StyleBomItem = {
  id: number;
  /** "FABRIC", "ACCESSORY" or "OTHER", on some styles in small letters. */
  materialType: string;
  materialId: number;
  materialCode?: string;
  materialName?: string;
  unitName?: string;
  specification?: string;
  composition?: string;
  sortOrder?: number;
  usageType?: string;
  fabricTypeLabel?: string;
  applicableColorNames?: string;
  /** Per garment; 0 when it differs by size. */
  quantity?: number;
  lossRate?: number;
};

/** One cell of the measurement table. */
export type StyleSizeSpecRow = {
  positionName?: string;
  rowOrder?: number;
  sizeName?: string;
  colOrder?: number;
  measureValue?: Numeric;
  /** How it is measured. */
  extraCol1?: string;
  tolerance?: string;
  toleranceRange?: string;
  /** By how much it grows from one size to the next. */
  extraCol2?: string;
};

export type StyleBom = {
  processKind?: 'FABRIC' | 'YARN';
  styleType?: string;
  fabricComposition?: string;
  patternMakerName?: string;
  sampleMakerName?: string;
  merchandiserName?: string;
  items?: StyleBomItem[];
  sizeSpecs?: StyleSizeSpecRow[];
};

export type StyleDetail = Style & {
  colorItems?: StyleAxisItem[];
  sizeItems?: StyleAxisItem[];
  bom?: StyleBom;
};

export type StyleClassNode = { id: number; name: string; children?: StyleClassNode[] };

/** A colour or size by its dictionary id, in the order of the style. */
export type StyleColorSize = { sid: number; name: string; code?: string; disorder?: number };
export type StyleColorSizes = { colors?: StyleColorSize[]; sizes?: StyleColorSize[] };

/** A style that uses a material. */
export type RelatedStyle = {
  id: number;
  styleCode: string;
  styleName: string;
  styleImageUrl?: string;
  flag: 0 | 1;
  flagLabel?: string;
  productionOrderCount?: number;
};
