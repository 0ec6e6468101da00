import type { StocktakingPlanDetailVO } from '@/api/StocktakingApi';

/** What the form that executes a plan is opened with. */
export const newProcessOf = ({ id, ver, code, warehouseName, materialType }: StocktakingPlanDetailVO) => ({
  planId: id,
  planVer: ver,
  planCode: code ?? undefined,
  warehouseName: warehouseName ?? undefined,
  materialType: materialType ?? undefined,
});
