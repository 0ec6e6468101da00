export type StocktakingRoutes = {
  StocktakingPlanList: undefined;
  StocktakingPlanCreate: undefined;
  StocktakingPlanDetail: { id: number };
  StocktakingOrderList: { planId?: number; planCode?: string } | undefined;
  StocktakingOrderEdit: {
    mode: 'create' | 'edit';
    planId?: number;
    materialType?: number;
    warehouseId?: number;
    orderId?: number;
    planCode?: string;
  };
  StocktakingOrderDetail: { id: number };
  StocktakingProcessList: undefined;
  StocktakingProcessCreate: {
    planId: number;
    planVer: number;
    planCode?: string;
    warehouseName?: string;
    materialType?: number;
  };
  StocktakingProcessDetail: { id: number };
};
