import { observer } from 'mobx-react-lite';
import type { ScheduleVO } from '@/api/ScheduleVO';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { Facts, LabelValue } from '@/components/basic/LabelValue';
import { formatWithPattern } from '@/components/date/format';
import { gridOf } from '@/components/grid/axis';
import { QtyTable } from '@/components/grid/QtyTable';
import { RecordPage } from '@/components/record/RecordPage';
import { sumMatrix } from '@/components/values/QtyMatrix';
import { ScheduleDetailScreenStore } from './ScheduleDetailScreenStore';
import { ScheduleSummaryCard } from './ScheduleSummaryCard';
import { awaitsProduction } from './scheduleStatus';

const ScheduleDetail = observer(() => {
  const store = useLocalStore<ScheduleDetailScreenStore>();
  const { scheduleId } = useParams<'ScheduleDetail'>();
  return (
    <RecordPage
      title="排产单详情"
      record={store.schedule}
      id={scheduleId}
      footer={schedule => <Actions schedule={schedule} />}
    >
      {schedule => (
        <>
          <ScheduleSummaryCard schedule={schedule} />
          <FiguresCard schedule={schedule} />
          <QuantitiesCard schedule={schedule} />
        </>
      )}
    </RecordPage>
  );
});

export const ScheduleDetailScreen = withLocalStore(ScheduleDetail, ScheduleDetailScreenStore);

/** A time of day is shown to the second; a day stays a day. */
const orderTimeText = (time: string | null) =>
  time && time.length > 10 ? formatWithPattern(time, 'YYYY-MM-DD HH:mm:ss', time) : time;

function FiguresCard({ schedule }: { schedule: ScheduleVO }) {
  return (
    <Card>
      <Facts>
        <LabelValue label="计划数量" value={schedule.planQty} />
        <LabelValue label="明细条数" value={schedule.items.length} />
        <LabelValue label="计划交期" value={schedule.planDeliveryDate} />
        {schedule.status === 'CONVERTED' && (
          <>
            <LabelValue label="已转生产单" value={schedule.productionOrderCode} />
            <LabelValue label="下单时间" value={orderTimeText(schedule.orderTime)} />
            <LabelValue label="下单人" value={schedule.orderUserName} />
          </>
        )}
        <LabelValue label="备注" value={schedule.remark} />
      </Facts>
    </Card>
  );
}

function QuantitiesCard({ schedule: { items } }: { schedule: ScheduleVO }) {
  if (!items.length)
    return (
      <Card title="颜色 × 尺码">
        <EmptyView title="暂无明细" />
      </Card>
    );
  const grid = gridOf(items, ({ styleColorId, styleColorName, sizeId, sizeName, planQty }) => ({
    row: { id: styleColorId ?? `c-${styleColorName ?? ''}`, name: styleColorName || '-' },
    column: { id: sizeId ?? `s-${sizeName ?? ''}`, name: sizeName || '-' },
    qty: planQty,
  }));
  return (
    <Card title={`颜色 × 尺码（合计 ${sumMatrix(grid.qty)}）`}>
      <QtyTable {...grid} corner="颜色" totalLabel="小计" emptyText="-" />
    </Card>
  );
}

const Actions = observer(({ schedule }: { schedule: ScheduleVO }) => {
  const { actions } = useLocalStore<ScheduleDetailScreenStore>();
  const navigation = useNavigation();
  const { submit } = actions;
  const waits = awaitsProduction(schedule.status);
  if (!waits && schedule.status !== 'CONVERTED') return null;
  const textOf = (key: string | number, text: string) => (submit.isRunning(key) ? '处理中…' : text);
  return (
    <ActionBar>
      <Button
        kind="dangerOutline"
        label={textOf('void', waits ? '作废' : '作废生产单')}
        disabled={submit.isBusy}
        onPress={() =>
          waits ? actions.voidSchedule(schedule, navigation) : actions.voidProductionOrder(schedule)
        }
      />
      {waits && (
        <Button
          label={textOf(schedule.scheduleId, '转生产')}
          disabled={submit.isBusy}
          onPress={() => actions.convert(schedule)}
        />
      )}
    </ActionBar>
  );
});
