import { singleton } from '@/app/storeContainer';
import { BaseApi } from '@/services/http';
import { jsonWithData, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';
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
  ReportFilter,
  SupplyTimelinessKpi,
  SupplyTimelinessRow,
} from './StatisticsReport';

@singleton()
export class StatisticsApi extends BaseApi {
  private readonly ask = async <Kpi, Row>(path: string, filter: ReportFilter, paging: Paging) => {
    const report = await this.post<PageData<Row> & { kpi?: Kpi | null }>(
      `/api/v1/statistics/${path}`,
      { ...filter, ...pageOf(paging) },
      jsonWithData,
    );
    return { ...readPage(report, 'total'), kpi: report.kpi };
  };

  queryOutsourceStatistics(filter: ReportFilter & { factoryId?: number }, paging: Paging) {
    return this.ask<OutsourceStatisticsKpi, OutsourceStatisticsRow>(
      'outsource-statistics/list',
      filter,
      paging,
    );
  }

  queryOutsourceStatisticsDetail(
    filter: ReportFilter & { factoryId?: number; styleId?: number },
    paging: Paging,
  ) {
    return this.ask<never, OutsourceStatisticsDetailRow>('outsource-statistics/detail', filter, paging);
  }

  queryMaterialPurchaseSummary(
    filter: ReportFilter & { materialType?: MaterialType; supplierId?: number },
    paging: Paging,
  ) {
    return this.ask<MaterialPurchaseSummaryKpi, MaterialPurchaseSummaryRow>(
      'material-purchase-summary/list',
      filter,
      paging,
    );
  }

  queryMaterialPurchaseSummaryDetails(
    filter: ReportFilter & { materialType?: MaterialType; supplierId?: number },
    paging: Paging,
  ) {
    return this.ask<MaterialPurchaseSummaryDetailsKpi, MaterialPurchaseSummaryDetailsRow>(
      'material-purchase-summary/details',
      filter,
      paging,
    );
  }

  querySupplyTimeliness(filter: ReportFilter & { supplierId?: number }, paging: Paging) {
    return this.ask<SupplyTimelinessKpi, SupplyTimelinessRow>('supply-timeliness-rate/list', filter, paging);
  }

  queryProductionSummaryMetrics(filter: ProductionSummaryFilter) {
    return this.post<ProductionSummaryMetrics>('/api/v1/production/summary/metrics', filter, jsonWithData);
  }

  queryProductionSummaryStyles(filter: ProductionSummaryFilter & { orderBy?: string }, paging: Paging) {
    return this.post<PageData<ProductionSummaryStyle>>(
      '/api/v1/production/summary/styles',
      { ...filter, ...pageOf(paging) },
      jsonWithData,
    ).then(readPage);
  }
}
