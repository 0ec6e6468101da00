import type { MaterialNumber } from '@/api/records';

export type StocktakingRoutes = {
  StocktakingPlanList: undefined;
  StocktakingPlanCreate: undefined;
  StocktakingPlanDetail: { id: number };
  StocktakingOrderList: undefined;
  /** "create" needs what is known of the plan, "edit" the order. */
  StocktakingOrderEdit: {
    mode: 'create' | 'edit';
    planId?: number;
    planCode?: string;
    materialType?: MaterialNumber;
    warehouseId?: number;
    orderId?: number;
  };
  StocktakingOrderDetail: { id: number };
  StocktakingProcessList: undefined;
  StocktakingProcessCreate: {
    planId: number;
    /** The plan as it stood when the user decided. */
    planVer: number;
    planCode?: string;
    warehouseName?: string;
    materialType?: MaterialNumber;
  };
  StocktakingProcessDetail: { id: number };
};
