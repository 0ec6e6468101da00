import type { StyleAxisItem } from '@/api/Style';

export type StyleRoutes = {
  StyleList: { pickerMode?: boolean; returnScreen?: 'ProductionOrderCreate' } | undefined;
  /** Opened for a style, or for the form of a new one. */
  StyleDetail: ({ styleId: number; mode?: undefined } | { styleId?: undefined; mode: 'create' }) & {
    /** What was chosen in the picker. */
    selectedColorList?: StyleAxisItem[];
    selectedSizeList?: StyleAxisItem[];
  };
  ColorSizePicker: {
    mode: 'color' | 'size';
    /** What is chosen when the picker opens: the dictionary may no longer have all of it. */
    initialItems: StyleAxisItem[];
    /** The `sid`s of those that have to stay chosen. */
    lockedSids: number[];
    returnRoute: 'StyleDetail';
    returnParamKey: 'selectedColorList' | 'selectedSizeList';
  };
};
