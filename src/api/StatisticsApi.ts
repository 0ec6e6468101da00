import { singleton } from '@/app/storeContainer';
import { BaseApi } from '@/services/http';
import { json, type Paging, pageOf } from './query';
import type { MaterialType } from './records';
import type {
  MaterialPurchaseSummaryDetailsKpi,
  MaterialPurchaseSummaryDetailsRow,
  MaterialPurchaseSummaryKpi,
  MaterialPurchaseSummaryRow,
  OutsourceStatisticsDetailRow,
  OutsourceStatisticsKpi,
  OutsourceStatisticsRow,
  ProductionSummaryFilter,
  ProductionSummaryMetrics,
  ProductionSummaryStyle,
  Report,
  ReportFilter,
  SupplyTimelinessKpi,
  SupplyTimelinessRow,
} from './StatisticsReport';

/** A report without data is none. */
const asked = { ...json, needsData: true };

@singleton()
export class StatisticsApi extends BaseApi {
  queryOutsourceStatistics(filter: ReportFilter & { factoryId?: number }, paging: Paging) {
    return this.post<Report<OutsourceStatisticsKpi, OutsourceStatisticsRow>>(
      '/api/v1/statistics/outsource-statistics/list',
      { ...filter, ...pageOf(paging) },
      asked,
    );
  }

  queryOutsourceStatisticsDetail(
    filter: ReportFilter & { factoryId?: number; styleId?: number },
    paging: Paging,
  ) {
    return this.post<Report<never, OutsourceStatisticsDetailRow>>(
      '/api/v1/statistics/outsource-statistics/detail',
      { ...filter, ...pageOf(paging) },
      asked,
    );
  }

  queryMaterialPurchaseSummary(
    filter: ReportFilter & { materialType?: MaterialType; supplierId?: number },
    paging: Paging,
  ) {
    return this.post<Report<MaterialPurchaseSummaryKpi, MaterialPurchaseSummaryRow>>(
      '/api/v1/statistics/material-purchase-summary/list',
      { ...filter, ...pageOf(paging) },
      asked,
    );
  }

  queryMaterialPurchaseSummaryDetails(
    filter: ReportFilter & { materialType?: MaterialType; supplierId?: number },
    paging: Paging,
  ) {
    return this.post<Report<MaterialPurchaseSummaryDetailsKpi, MaterialPurchaseSummaryDetailsRow>>(
      '/api/v1/statistics/material-purchase-summary/details',
      { ...filter, ...pageOf(paging) },
      asked,
    );
  }

  querySupplyTimeliness(filter: ReportFilter & { supplierId?: number }, paging: Paging) {
    return this.post<Report<SupplyTimelinessKpi, SupplyTimelinessRow>>(
      '/api/v1/statistics/supply-timeliness-rate/list',
      { ...filter, ...pageOf(paging) },
      asked,
    );
  }

  queryProductionSummaryMetrics(filter: ProductionSummaryFilter) {
    return this.post<ProductionSummaryMetrics>('/api/v1/production/summary/metrics', filter, asked);
  }

  queryProductionSummaryStyles(filter: ProductionSummaryFilter & { orderBy?: string }, paging: Paging) {
    return this.post<Report<never, ProductionSummaryStyle>>(
      '/api/v1/production/summary/styles',
      { ...filter, ...pageOf(paging) },
      asked,
    );
  }
}
