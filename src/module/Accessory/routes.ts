/**
 * Maps each accessory and other-material route to its parameters; `undefined` lets one open
 * without them.
 */
export type AccessoryRoutes = {
  AccessoryList: { savedAccessoryId?: number } | undefined;
  AccessoryDetail: { accessoryId: number };
  AccessoryEditor: { accessoryId?: number } | undefined;
  OtherMaterialList: { materialSavedTick?: number } | undefined;
  OtherMaterialEditor: { material?: object } | undefined;
};
