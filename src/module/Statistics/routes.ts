/*
 * Maps the statistics screens to the parameters they take, where `undefined` means none.
 */
import type { MaterialType } from '@/api/records';

/**
 * Either day may be absent here, unlike in the range that a report store holds.
 */
type DateRange = { dateFrom?: string; dateTo?: string };

export type StatisticsRoutes = {
  Statistics: undefined;
  OutsourceStatistics: undefined;
  WorkerInHand: undefined;
  OutsourceStatisticsDetail: DateRange & { factoryId?: number; factoryName?: string; styleId?: number };
  MaterialPurchaseSummary: undefined;
  MaterialPurchaseSummaryDetail: DateRange & {
    supplierId?: number;
    supplierName?: string;
    materialType?: MaterialType;
    materialTypeName?: string;
  };
  SupplyTimelinessRate: undefined;
  ProductionSummary: undefined;
};
