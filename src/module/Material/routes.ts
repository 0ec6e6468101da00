import type { OtherMaterial } from '@/api/Material';

export type MaterialRoutes = {
  FabricList: undefined;
  FabricDetail: { fabricId: number };
  FabricEditor: { fabricId?: number } | undefined;
  AccessoryList: undefined;
  AccessoryDetail: { accessoryId: number };
  AccessoryEditor: { accessoryId?: number } | undefined;
  OtherMaterialList: undefined;
  OtherMaterialEditor: { material?: OtherMaterial } | undefined;
};
