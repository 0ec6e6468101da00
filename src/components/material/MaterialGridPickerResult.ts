import type { MaterialType, ZvDocCaptions } from '@/api/records';

/** Colours and sizes that the user has chosen for a form. Prices and quantities are texts as typed. */
export type MaterialGridPickerResult = {
  kind: MaterialType;
  items: {
    material: {
      id: number;
      code: string;
      name: string;
      zvDocCaptions?: ZvDocCaptions;
      imageFieldName?: string;
      purchaseUnit?: number;
      purchaseUnitName?: string;
      usageUnit?: number;
      usageUnitName?: string;
    };
    sku: {
      skuId: number;
      colorCode?: string;
      colorName?: string;
      colorHex?: string;
      specification?: string;
      /** Colour and size in one, or what stands in for them. */
      displayName?: string;
      quantity: string;
      unitPrice: string;
    };
  }[];
};
