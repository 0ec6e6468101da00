import type { OtherMaterial } from '@/api/Material';

export type MaterialRoutes = {
  FabricList: { savedFabricId?: number } | undefined;
  FabricDetail: { fabricId: number };
  FabricEditor: { fabricId?: number } | undefined;
  AccessoryList: { savedAccessoryId?: number } | undefined;
  AccessoryDetail: { accessoryId: number };
  AccessoryEditor: { accessoryId?: number } | undefined;
  OtherMaterialList: { materialSavedTick?: number } | undefined;
  OtherMaterialEditor: { material?: OtherMaterial } | undefined;
};
