export type StyleRoutes = {
  StyleList:
    | { pickerMode?: boolean; returnScreen?: 'ProductionOrderCreate'; createdId?: number; refreshId?: number }
    | undefined;
  StyleDetail: {
    styleId?: number;
    mode?: 'view' | 'edit' | 'create';
    selectedColorList?: number[];
    selectedSizeList?: number[];
  };
  ColorSizePicker: {
    mode: 'color' | 'size';
    initialSids?: number[];
    lockedSids?: number[];
    returnRoute: 'StyleDetail';
    returnParamKey: 'selectedColorList' | 'selectedSizeList';
    extraReturnParams?: { styleId?: number };
  };
};
