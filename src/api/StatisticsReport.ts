import type { Page } from './readPage';
import type { MaterialType, SkuNames, StyleNames, WithPictures } from './records';

/** A share of one hundred; null when there is nothing to divide by. */
type Percent = number | null;

/** What every report takes: a range of days "YYYY-MM-DD" and one field to sort by. */
export type ReportFilter = {
  dateFrom?: string;
  dateTo?: string;
  orderBy?: string;
  orderDir?: 'asc' | 'desc';
};

/** A page of a report; the figures above it cover the whole range. */
export type Report<Kpi, Row> = Page<Row> & { kpi?: Kpi | null };

export type OutsourceStatisticsKpi = {
  orderCount: number;
  sentQty: number;
  receivedQty: number;
  pendingQty: number;
  receiveRate: Percent;
  avgRecoveryDays: number | null;
};

/** One factory; orders without one share a row. */
export type OutsourceStatisticsRow = OutsourceStatisticsKpi & { factoryId?: number; factoryName?: string };

export type OutsourceStatisticsDetailRow = StyleNames & {
  outsourceOrderId: number;
  orderCode: string;
  processName: string;
  orderDate: string;
  planDeliveryDate?: string;
  sentQty: number;
  receivedQty: number;
  pendingQty: number;
  receiveRate: Percent;
  status: string;
  statusName?: string;
};

export type MaterialPurchaseSummaryKpi = {
  totalAmount: number;
  orderCount: number;
  totalQty: number;
  fabricQty: number;
  accessoryQty: number;
  receivedQty: number;
  pendingQty: number;
  receivedRate: Percent;
};

/** One supplier and kind of material. */
export type MaterialPurchaseSummaryRow = MaterialPurchaseSummaryKpi & {
  supplierId?: number;
  supplierName?: string;
  materialType: MaterialType;
  materialTypeName: string;
};

export type MaterialPurchaseSummaryDetailsKpi = {
  materialCount: number;
  totalQty: number;
  receivedQty: number;
  pendingQty: number;
};

export type MaterialPurchaseSummaryDetailsRow = SkuNames & {
  skuId?: number;
  orderCount: number;
  totalAmount: number;
  totalQty: number;
  receivedQty: number;
  receivedRate: Percent;
};

type TimelinessCounts = {
  onTimeCompletedCount: number;
  overdueCompletedCount: number;
  pendingOverdueCount: number;
  missingPlanCount: number;
};

export type SupplyTimelinessKpi = TimelinessCounts & {
  supplierCount: number;
  overallTimelyRate: Percent;
  completedWithPlanCount: number;
};

export type SupplyTimelinessRow = TimelinessCounts & {
  supplierId?: number;
  supplierName?: string;
  purchaseOrderCount: number;
  timelyRate: Percent;
  avgOverdueDays: number | null;
};

export type ProductionSummaryFilter = { orderDateStart?: string; orderDateEnd?: string; styleId?: number };

export type ProductionSummaryMetrics = {
  totalQty: number;
  totalOrderCount: number;
  inProgressQty: number;
  inProgressOrderCount: number;
  completedQty: number;
  completedOrderCount: number;
  cancelledQty: number;
  cancelledOrderCount: number;
  completionRate: Percent;
};

export type ProductionSummaryStyle = StyleNames &
  WithPictures & {
    pendingCount: number;
    inProgressCount: number;
    doneCount: number;
    orderCount: number;
    plannedQty: number;
    completedQty: number;
    completionRate: Percent;
  };
