import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StatisticsApi } from '@/api/StatisticsApi';
import type {
  MaterialPurchaseSummaryDetailsKpi,
  MaterialPurchaseSummaryDetailsRow,
} from '@/api/StatisticsReport';
import { useParams } from '@/app/navigation/useNavigation';
import { useGlobalData } from '@/app/storeContainer';
import { Page } from '@/components/page/Page';
import { RecordCard } from '@/components/record/RecordCard';
import { ColorLine } from './ColorLine';
import { rangeText } from './report/dateRange';
import { countOf, formatAmount, formatRate, shareOf } from './report/figures';
import { RateLine } from './report/RateBar';
import type { ReportContent } from './report/ReportDescription';
import { ReportList } from './report/ReportList';
import { ReportStore } from './report/ReportStore';
import { RowFigures } from './report/RowFigures';
import { SummaryLine } from './report/SummaryLine';
import { typeNameOf } from './typeNameOf';

const report: ReportContent<MaterialPurchaseSummaryDetailsKpi, MaterialPurchaseSummaryDetailsRow> = {
  keyFigures: kpi => [
    {
      label: '物料数量',
      value: countOf(kpi, 'materialCount'),
      note: '按 material_id 去重',
      color: 'primary',
    },
    { label: '采购总数量', value: countOf(kpi, 'totalQty'), note: '本筛选条件汇总', color: 'accentCyan' },
    {
      label: '已入库数量',
      value: countOf(kpi, 'receivedQty'),
      note: `入库率 ${formatRate(shareOf(kpi?.receivedQty, kpi?.totalQty))}`,
      color: 'success',
    },
    {
      label: '待入库数量',
      value: countOf(kpi, 'pendingQty'),
      note: `占总量 ${formatRate(shareOf(kpi?.pendingQty, kpi?.totalQty))}`,
      color: 'warning',
    },
  ],
  rowsTitle: 'SKU 明细',
  unit: '个 SKU',
  sortTitle: 'SKU 排序',
  orders: [
    { orderBy: 'receivedRate', orderDir: 'asc', label: '入库率 由低到高' },
    { orderBy: 'receivedRate', orderDir: 'desc', label: '入库率 由高到低' },
    { orderBy: 'totalQty', orderDir: 'desc', label: '采购数量 由高到低' },
    { orderBy: 'totalAmount', orderDir: 'desc', label: '采购金额 由高到低' },
    { orderBy: 'receivedQty', orderDir: 'desc', label: '已入库 由高到低' },
  ],
  idOf: ({ skuId }) => skuId,
  renderRow: row => (
    <RecordCard title={row.materialName || '—'} name={row.materialCode || '—'}>
      <ColorLine sku={row} />
      <RowFigures
        figures={[
          ['采购单', row.orderCount],
          ['金额', formatAmount(row.totalAmount), 'textDanger'],
          ['采购数量', row.totalQty],
          ['已入库', row.receivedQty, 'textSuccess'],
        ]}
      />
      <RateLine label="入库率" rate={row.receivedRate} />
    </RecordCard>
  ),
};

/** What one supplier was asked for and has delivered, by colour and size. */
export const MaterialPurchaseSummaryDetailScreen = observer(() => {
  const { supplierName, materialTypeName, ...filter } = useParams<'MaterialPurchaseSummaryDetail'>();
  const api = useGlobalData(StatisticsApi);
  const [store] = useState(
    () =>
      new ReportStore({
        ...report,
        ask: async ({ orderBy, orderDir }, page) => {
          if (!filter.supplierId) throw new Error('缺少供应商 ID');
          return api.queryMaterialPurchaseSummaryDetails({ ...filter, orderBy, orderDir }, page);
        },
      }),
  );
  const { list } = store;
  const kind = typeNameOf({ ...filter, materialTypeName });
  const count = list.firstPage ? list.total : '—';
  return (
    <Page title={supplierName || '物料明细'}>
      <SummaryLine text={`${kind} · 日期 ${rangeText(filter)} · 共 ${count} 个 SKU`} />
      <ReportList store={store} report={report} />
    </Page>
  );
});
