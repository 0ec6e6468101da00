export type FabricRoutes = {
  FabricList: { savedFabricId?: number } | undefined;
  FabricDetail: { fabricId: number };
  FabricEditor: { fabricId?: number } | undefined;
};
