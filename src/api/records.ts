// Shapes that records of several kinds share.

export type Id = number | string;

/** A quantity that some records carry as text. */
export type Numeric = number | string;

export type MaterialType = 'FABRIC' | 'ACCESSORY';

/** Stock, transfers and warehouses tell the kind of material by number: 1 fabric, 2 accessories. */
export type MaterialNumber = 1 | 2;

/** A value of a server enumeration. */
export type EnumOption = { value: string | number; label: string };

/** What a form saves: a field left out stays as it is, null empties it. */
export type Changes<T> = { [K in keyof T]?: T[K] | null };

/** Addresses of one picture by size; several of one size are alternatives. Some servers write a single one bare. */
export type DocCaption = { [size in 'h120' | 'h240' | 'h360' | 'h640' | 'org']?: string | string[] };

/** The pictures of a record, by the field that holds their ids. */
export type ZvDocCaptions = { [field: string]: (DocCaption | null)[] | undefined };

export type WithPictures = { zvDocCaptions?: ZvDocCaptions };

export type StyleNames = { styleId: number; styleCode: string; styleName: string };

/** Goods ordered without colour or size carry the id 0 and no names. */
export type ColorNames = { colorId: number; colorName?: string; colorCode?: string; colorHex?: string };
export type SizeNames = { sizeId: number; sizeName?: string; sizeCode?: string };

export type SkuNames = {
  materialId: number;
  materialType: MaterialType;
  materialCode: string;
  materialName: string;
  colorCode?: string;
  colorName?: string;
  colorHex?: string;
  specification?: string;
  spec?: string;
  unitName?: string;
};

export type PartnerStatus = 'ACTIVE' | 'INACTIVE';

/** What suppliers and factories have in common. */
export type PartnerFields = {
  id: number;
  status: PartnerStatus;
  contactName?: string;
  contactPhone?: string;
  address?: string;
  bankName?: string;
  bankAccount?: string;
  remark?: string;
};
