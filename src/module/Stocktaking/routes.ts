import type { MaterialNumber } from '@/api/records';
import type { MaterialGridPickerResult } from '@/components/material/MaterialGridPickerResult';
import type { CountedPlan } from './plan/readPlan';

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
    /** Comes back from the material picker. */
    picked?: MaterialGridPickerResult;
  };
  StocktakingOrderDetail: { id: number };
  StocktakingProcessList: undefined;
  StocktakingProcessCreate: {
    planId: number;
    /** The plan as its page has shown it: whatever has changed since is told before it is executed. */
    seen?: CountedPlan;
  };
  StocktakingProcessDetail: { id: number };
};
