import type { SupplyTimelinessKpi, SupplyTimelinessRow } from '@/api/StatisticsReport';
import { RecordCard } from '@/components/record/RecordCard';
import { countOf, formatDays, formatRate, rateColor, shareOf } from './report/figures';
import { RateLine } from './report/RateBar';
import type { ReportDescription } from './report/ReportDescription';
import { ReportPage } from './report/ReportPage';
import { RowFigures } from './report/RowFigures';
import { RowNote } from './report/RowNote';
import { supplierChoice } from './supplierChoice';

const report: ReportDescription<SupplyTimelinessKpi, SupplyTimelinessRow> = {
  title: '供货及时率',
  dateLabel: '统计日期',
  accent: 'warning',
  ask: (api, { chosenId, ...query }, page) =>
    api.querySupplyTimeliness({ ...query, supplierId: chosenId }, page),
  choice: supplierChoice,
  keyFigures: kpi => [
    {
      label: '参与统计供应商数',
      value: countOf(kpi, 'supplierCount'),
      note: `另有 ${countOf(kpi, 'missingPlanCount')} 张未填交期单`,
      color: 'primary',
    },
    {
      label: '整体及时率',
      value: formatRate(kpi?.overallTimelyRate),
      note: `准时 ${countOf(kpi, 'onTimeCompletedCount')} / 已完成有交期 ${countOf(kpi, 'completedWithPlanCount')}`,
      color: rateColor(kpi?.overallTimelyRate),
    },
    {
      label: '逾期完成单数',
      value: countOf(kpi, 'overdueCompletedCount'),
      note: `占已完成有交期单 ${formatRate(shareOf(kpi?.overdueCompletedCount, kpi?.completedWithPlanCount))}`,
      color: 'warning',
    },
    {
      label: '超期待完成单数',
      value: countOf(kpi, 'pendingOverdueCount'),
      note: '需优先跟进',
      color: 'danger',
    },
  ],
  rowsTitle: '各供应商及时率',
  unit: '家',
  sortTitle: '供应商排序',
  orders: [
    { orderBy: 'timelyRate', orderDir: 'asc', label: '及时率 由低到高' },
    { orderBy: 'timelyRate', orderDir: 'desc', label: '及时率 由高到低' },
    { orderBy: 'overdueCompletedCount', orderDir: 'desc', label: '逾期完成 由高到低' },
    { orderBy: 'pendingOverdueCount', orderDir: 'desc', label: '超期待完成 由高到低' },
    { orderBy: 'avgOverdueDays', orderDir: 'desc', label: '平均逾期天数 由高到低' },
    { orderBy: 'purchaseOrderCount', orderDir: 'desc', label: '采购单数 由高到低' },
  ],
  idOf: ({ supplierId }) => supplierId,
  renderRow: row => (
    <RecordCard
      title={row.supplierName || '—'}
      tag={<RowNote text={`采购单 ${row.purchaseOrderCount ?? ''}`} />}
    >
      <RowFigures
        figures={[
          ['准时', row.onTimeCompletedCount, 'textSuccess'],
          ['逾期完成', row.overdueCompletedCount, 'textWarning'],
          ['超期待完成', row.pendingOverdueCount, 'textDanger'],
          ['未填交期', row.missingPlanCount, 'textTertiary'],
        ]}
      />
      <RateLine label="及时率" rate={row.timelyRate} />
      <RowNote text={`平均逾期 ${formatDays(row.avgOverdueDays)}`} />
    </RecordCard>
  ),
};

/** Who delivers by the planned day. */
export const SupplyTimelinessRateScreen = () => <ReportPage report={report} />;
