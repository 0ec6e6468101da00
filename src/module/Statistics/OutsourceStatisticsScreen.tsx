import type { OutsourceStatisticsKpi, OutsourceStatisticsRow } from '@/api/StatisticsReport';
import { StatusTag } from '@/components/basic/StatusTag';
import { showFactoryPicker } from '@/components/picker/showFactoryPicker';
import { RecordCard } from '@/components/record/RecordCard';
import { formatDays, formatInt, formatRate, shareOf } from './report/figures';
import { RateLine } from './report/RateBar';
import type { ReportDescription } from './report/ReportDescription';
import { ReportPage } from './report/ReportPage';
import { RowFigures } from './report/RowFigures';
import { RowNote } from './report/RowNote';

const report: ReportDescription<OutsourceStatisticsKpi, OutsourceStatisticsRow> = {
  title: '外协统计',
  dateLabel: '统计日期',
  ask: (api, { chosenId, ...query }, page) =>
    api.queryOutsourceStatistics({ ...query, factoryId: chosenId }, page),
  choice: {
    label: '加工厂',
    all: '全部加工厂',
    icon: 'factory',
    showPicker: choose => showFactoryPicker({ onlyActive: false, onSelect: choose }),
  },
  keyFigures: (kpi = {}) => [
    {
      label: '外协单数',
      value: formatInt(kpi.orderCount),
      note: `平均回收 ${formatDays(kpi.avgRecoveryDays)}`,
      color: 'primary',
    },
    {
      label: '外发总数',
      value: formatInt(kpi.sentQty),
      note: `已收 ${formatInt(kpi.receivedQty)} / 待 ${formatInt(kpi.pendingQty)}`,
      color: 'accentCyan',
    },
    {
      label: '已接收数',
      value: formatInt(kpi.receivedQty),
      note: `接收率 ${formatRate(kpi.receiveRate)}`,
      color: 'success',
    },
    {
      label: '待接收数',
      value: formatInt(kpi.pendingQty),
      note: `占外发 ${formatRate(shareOf(kpi.pendingQty, kpi.sentQty))}`,
      color: 'warning',
    },
  ],
  rate: { label: '接收率', of: kpi => kpi?.receiveRate },
  rowsTitle: '各加工厂外协统计',
  unit: '家',
  sortTitle: '加工厂排序',
  orders: [
    { orderBy: 'receiveRate', orderDir: 'asc', label: '接收率 由低到高' },
    { orderBy: 'receiveRate', orderDir: 'desc', label: '接收率 由高到低' },
    { orderBy: 'sentQty', orderDir: 'desc', label: '外发数 由高到低' },
    { orderBy: 'orderCount', orderDir: 'desc', label: '外协单数 由高到低' },
    { orderBy: 'pendingQty', orderDir: 'desc', label: '待接收数 由高到低' },
    { orderBy: 'avgRecoveryDays', orderDir: 'asc', label: '平均回收周期 短优先' },
  ],
  idOf: ({ factoryId }) => factoryId,
  renderRow: (row, open) => (
    <RecordCard
      title={row.factoryName || '—'}
      tag={!row.factoryId && <StatusTag tone="neutral" label="缺加工厂" />}
      onPress={open}
    >
      <RowFigures
        figures={[
          ['外协单', row.orderCount],
          ['外发', row.sentQty],
          ['已接收', row.receivedQty, 'textSuccess'],
          ['待接收', row.pendingQty, 'textWarning'],
        ]}
      />
      <RateLine label="接收率" rate={row.receiveRate} />
      <RowNote text={`平均回收周期 ${formatDays(row.avgRecoveryDays)}`} />
    </RecordCard>
  ),
  opens: ({ factoryId, factoryName }, range) =>
    factoryId ? ['OutsourceStatisticsDetail', { ...range, factoryId, factoryName }] : '该汇总行未关联加工厂',
};

/** How much of what was sent out the factories have returned. */
export const OutsourceStatisticsScreen = () => <ReportPage report={report} />;
