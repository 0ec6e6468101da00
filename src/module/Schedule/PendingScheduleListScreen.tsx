import { observer } from 'mobx-react-lite';
import type { ScheduleSourceStyleVO, ScheduleStatus, ScheduleVO } from '@/api/ScheduleVO';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Button } from '@/components/basic/Button';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import type { Tone } from '@/components/basic/StatusTag';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { useShown } from '@/components/load/useShown';
import { Page } from '@/components/page/Page';
import { type HubTab, PendingScheduleListScreenStore } from './PendingScheduleListScreenStore';
import { ScheduleCard } from './ScheduleCard';
import { SchedulingCard } from './SchedulingCard';
import { awaitsProduction, SCHEDULE_STATUS_LABEL } from './scheduleStatus';

const labels: Record<HubTab, string> = { PENDING: '待排产', ...SCHEDULE_STATUS_LABEL };
const tabs = Object.keys(labels) as HubTab[];

const looks: Record<ScheduleStatus, { emptyText: string; tone: Tone }> = {
  PENDING_PRODUCTION: { emptyText: '暂无待生产排产单', tone: 'primary' },
  CONVERTED: { emptyText: '暂无已转生产的排产单', tone: 'success' },
  PENDING_PRODUCTION_AGAIN: { emptyText: '暂无待生产(回退)排产单', tone: 'warning' },
};

const PendingScheduleList = observer(() => {
  const store = useLocalStore<PendingScheduleListScreenStore>();
  const { tab, filter } = store;
  useShown(store.counts);
  return (
    <Page title="排产">
      <SegmentedTabs
        tabs={tabs.map(key => {
          const count = store.countOf(key);
          return { key, label: count ? `${labels[key]} (${count})` : labels[key] };
        })}
        selected={tab}
        onSelect={key => store.select(key)}
      />
      <ListToolbar list={store.list} placeholder="搜索款号" filter={filter} />
      {tab === 'PENDING' ? (
        <PagedListView
          list={store.styles}
          emptyText="暂无待排产款号"
          renderItem={style => <WaitingStyle style={style} />}
        />
      ) : (
        <PagedListView
          key={tab}
          list={store.schedules[tab]}
          emptyText={looks[tab].emptyText}
          renderItem={schedule => (
            <ScheduleCard
              schedule={schedule}
              tone={looks[tab].tone}
              orderLabel="生产单"
              action={awaitsProduction(tab) && <ConvertButton schedule={schedule} />}
            />
          )}
        />
      )}
    </Page>
  );
});

export const PendingScheduleListScreen = withLocalStore(PendingScheduleList, PendingScheduleListScreenStore);

function WaitingStyle({ style }: { style: ScheduleSourceStyleVO }) {
  const { navigate } = useNavigation();
  const { styleId, styleCode, styleName, orderCount, lineCount, totalQty, hasPendingSchedule } = style;
  return (
    <SchedulingCard
      imageUrl={style.styleImageUrl}
      title={styleCode}
      name={styleName}
      figures={`订单 ${orderCount} · 明细 ${lineCount} · 数量 ${totalQty}`}
      hint={hasPendingSchedule ? '已存在待生产排产单，可追加' : undefined}
      action={
        <Button
          label={hasPendingSchedule ? '追加排产' : '去排产'}
          onPress={() => navigate('ScheduleCreate', { styleId, styleCode, styleName, hasPendingSchedule })}
        />
      }
    />
  );
}

const ConvertButton = observer(({ schedule }: { schedule: ScheduleVO }) => {
  const { actions } = useLocalStore<PendingScheduleListScreenStore>();
  const isRunning = actions.submit.isRunning(schedule.scheduleId);
  return (
    <Button
      label={isRunning ? '处理中' : '转生产'}
      disabled={isRunning}
      onPress={() => actions.convert(schedule)}
    />
  );
});
