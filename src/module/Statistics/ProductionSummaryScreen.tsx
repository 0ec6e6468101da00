import { StyleSheet } from 'react-native';
import type { Paging } from '@/api/query';
import type { StatisticsApi } from '@/api/StatisticsApi';
import type { ProductionSummaryMetrics, ProductionSummaryStyle } from '@/api/StatisticsReport';
import { StatusTag } from '@/components/basic/StatusTag';
import { fromZvDocCaptions } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import * as Light from '@/platform/lightViews';
import { countOf, formatInt } from './report/figures';
import { PictureCard } from './report/PictureCard';
import { RateLine } from './report/RateBar';
import type { ReportDescription } from './report/ReportDescription';
import { ReportPage } from './report/ReportPage';
import type { ReportQuery } from './report/ReportStore';
import { RowFigures } from './report/RowFigures';
import { showStylePicker } from './showStylePicker';

/** The figures come from an address of their own, and with the first page only. */
async function ask(api: StatisticsApi, query: ReportQuery, page: Paging) {
  const { dateFrom: orderDateStart, dateTo: orderDateEnd, chosenId: styleId } = query;
  const filter = { orderDateStart, orderDateEnd, styleId };
  const orderBy = `${query.orderBy} ${query.orderDir.toUpperCase()}`;
  const [styles, kpi] = await Promise.all([
    api.queryProductionSummaryStyles({ ...filter, orderBy }, page),
    page.pageNo === 1 ? api.queryProductionSummaryMetrics(filter) : undefined,
  ]);
  return { ...styles, kpi };
}

const report: ReportDescription<ProductionSummaryMetrics, ProductionSummaryStyle> = {
  title: '生产汇总',
  dateLabel: '下单日期',
  ask,
  choice: { label: '款号', all: '搜索款号', showPicker: showStylePicker },
  hasSearchField: true,
  keyFigures: kpi => [
    {
      label: '下单总件数',
      value: countOf(kpi, 'totalQty'),
      note: `${countOf(kpi, 'totalOrderCount')} 张生产单`,
      color: 'primary',
    },
    {
      label: '进行中件数',
      value: countOf(kpi, 'inProgressQty'),
      note: `${countOf(kpi, 'inProgressOrderCount')} 张生产单`,
      color: 'warning',
    },
    {
      label: '已完成件数',
      value: countOf(kpi, 'completedQty'),
      note: `${countOf(kpi, 'completedOrderCount')} 张生产单`,
      color: 'success',
    },
    {
      label: '已取消件数',
      value: countOf(kpi, 'cancelledQty'),
      note: `${countOf(kpi, 'cancelledOrderCount')} 张生产单`,
      color: 'textTertiary',
    },
  ],
  rate: { label: '整体完成率', note: '基于已完成 / 计划总量', of: kpi => kpi?.completionRate },
  rowsTitle: '各款号生产汇总',
  unit: '行',
  sortTitle: '款号排序',
  orders: [
    { orderBy: 'completionRate', orderDir: 'asc', label: '完成率 由低到高' },
    { orderBy: 'completionRate', orderDir: 'desc', label: '完成率 由高到低' },
    { orderBy: 'totalQty', orderDir: 'desc', label: '计划总量 由高到低' },
    { orderBy: 'completedQty', orderDir: 'desc', label: '完成量 由高到低' },
    { orderBy: 'orderCount', orderDir: 'desc', label: '生产单数 由高到低' },
  ],
  idOf: ({ styleId }) => styleId,
  renderRow: row => (
    <PictureCard
      picture={<Thumbnail pictures={fromZvDocCaptions(row.zvDocCaptions, 'centerDocIds')} size={64} />}
      title={row.styleCode || '—'}
      name={row.styleName}
      tags={
        <Light.View style={styles.tags}>
          <StatusTag tone="neutral" label={`待 ${formatInt(row.pendingCount)}`} />
          <StatusTag tone="warning" label={`进行 ${formatInt(row.inProgressCount)}`} />
          <StatusTag tone="success" label={`完成 ${formatInt(row.doneCount)}`} />
        </Light.View>
      }
    >
      <RowFigures
        columns={3}
        figures={[
          ['生产单', formatInt(row.orderCount)],
          ['计划', `${formatInt(row.plannedQty)} 件`, 'textLink'],
          ['完成', `${formatInt(row.completedQty)} 件`, 'textSuccess'],
        ]}
      />
      <RateLine label="完成率" rate={row.completionRate} />
    </PictureCard>
  ),
};

/** What was ordered of each style, and how much of it is done. */
export const ProductionSummaryScreen = () => <ReportPage report={report} />;

const styles = StyleSheet.create({ tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginTop: 4 } });
