import type { StocktakingPlanDetailVO } from '@/api/StocktakingApi';

/** What the editor needs to know of a plan to count for it. */
export const newOrderOf = ({ id, code, materialType, warehouseId }: StocktakingPlanDetailVO) => ({
  mode: 'create' as const,
  planId: id,
  planCode: code ?? undefined,
  materialType: materialType ?? undefined,
  warehouseId,
});
