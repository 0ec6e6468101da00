import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import type { MaterialRequisition } from '@/api/MaterialRequisitionApi';
import type { ProductionInbound } from '@/api/ProductionInboundApi';
import type { ProductionOrder } from '@/api/ProductionOrder';
import { useNavigation } from '@/app/navigation/useNavigation';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import type { PagedList } from '@/components/list/PagedList';
import { PagedRows } from '@/components/list/PagedRows';
import { Missing } from '@/components/load/Loaded';
import { NotUpdated } from '@/components/load/NotUpdated';
import { materialTypeText } from '@/components/material/materialKind';
import { PieceworkCard } from '@/components/work/PieceworkCard';
import { BomSnapshot } from './BomSnapshot';
import { DocumentCard } from './DocumentCard';
import type { OrderRecords } from './OrderRecords';

type Props = { order: ProductionOrder; records: OrderRecords };

/** What belongs to an order: piecework, materials as ordered and as issued, and finished goods. */
export const OrderTabsSection = observer(({ order, records }: Props) => {
  const { tab, workorder, pick, inbound } = records;
  const countOf = ({ loading, total }: Pick<PagedList<unknown>, 'loading' | 'total'>) =>
    loading.isLoaded ? total : '—';
  return (
    <>
      <Card>
        <SegmentedTabs
          tabs={[
            { key: 'workorder', label: `工单 · ${countOf(workorder)}` },
            { key: 'bom', label: `BOM 快照 · ${order.materialItems?.length ?? 0}` },
            { key: 'pick', label: `领料 · ${pick.value?.length ?? '—'}` },
            { key: 'inbound', label: `入库记录 · ${countOf(inbound)}` },
          ]}
          selected={tab}
          onSelect={key => records.select(key)}
        />
      </Card>
      {tab === 'workorder' && (
        <PagedRows
          list={workorder}
          empty={<Note text="暂无工单" />}
          renderItem={work => (
            <PieceworkCard
              key={work.id}
              workOrder={work}
              worker={`工人: ${work.assigneeName || '待分配'}`}
              process={work.processName || '-'}
              unplanned="0%"
            />
          )}
        />
      )}
      {tab === 'bom' &&
        (order.materialItems?.length ? <BomSnapshot order={order} /> : <Note text="暂无 BOM 数据" />)}
      {tab === 'pick' && <Requisitions record={pick} />}
      {tab === 'inbound' && (
        <PagedRows
          list={inbound}
          empty={<Note text="暂无入库记录" />}
          renderItem={goods => <InboundCard key={goods.id} inbound={goods} />}
        />
      )}
    </>
  );
});

function Note({ text }: { text: string }) {
  const styles = useStyles(createStyles);
  return (
    <Card>
      <Text style={styles.note}>{text}</Text>
    </Card>
  );
}

const Requisitions = observer(({ record }: { record: OrderRecords['pick'] }) => {
  if (!record.value) return <Missing record={record} />;
  return (
    <>
      <NotUpdated shown={record} />
      {record.value.map(requisition => (
        <RequisitionCard key={requisition.id} requisition={requisition} />
      ))}
      {!record.value.length && <Note text="暂无领料记录" />}
    </>
  );
});

const factsOf = (...facts: (string | undefined)[]) => facts.filter(Boolean).join(' · ');

function RequisitionCard({ requisition }: { requisition: MaterialRequisition }) {
  const { materialType, items, requisitionDate, warehouseName, status, statusName } = requisition;
  const kind = materialTypeText(materialType ?? 'ACCESSORY');
  const isVoid = status === 'CANCELLED';
  return (
    <DocumentCard
      code={requisition.orderCode}
      tone={isVoid ? 'neutral' : 'success'}
      status={statusName || (isVoid ? '已取消' : '生效')}
      facts={factsOf(requisitionDate || '-', warehouseName)}
      goods={items?.length ? `${kind} ×${items.length}` : kind}
      totalQty={requisition.totalQty}
    />
  );
}

function InboundCard({ inbound }: { inbound: ProductionInbound }) {
  const { navigate } = useNavigation();
  const isVoid = inbound.status === 'CANCELLED';
  const { inboundDate, createdDate, warehouseName, inboundUserName } = inbound;
  return (
    <DocumentCard
      code={inbound.inboundCode}
      tone={isVoid ? 'neutral' : 'success'}
      status={isVoid ? '已作废' : '已入库'}
      facts={factsOf(inboundDate || createdDate || '-', warehouseName, inboundUserName)}
      goods={inbound.styleName || inbound.styleCode || '-'}
      totalQty={inbound.totalQty}
      onPress={() => navigate('ProductionInboundDetail', { id: inbound.id })}
    />
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    note: { ...text.md, padding: spacing.xl, textAlign: 'center', color: colors.textTertiary },
  });
