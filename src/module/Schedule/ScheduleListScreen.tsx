import { observer } from 'mobx-react-lite';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import type { ScheduleTab } from './routes';
import { ScheduleCard } from './ScheduleCard';
import { ScheduleListScreenStore } from './ScheduleListScreenStore';
import { SCHEDULE_STATUS_LABEL, scheduleLook } from './scheduleStatus';

const tabs: { key: ScheduleTab; label: string }[] = [
  { key: 'PENDING_PRODUCTION', label: SCHEDULE_STATUS_LABEL.PENDING_PRODUCTION },
  { key: 'CONVERTED', label: SCHEDULE_STATUS_LABEL.CONVERTED },
  { key: 'ALL', label: '全部' },
];

const ScheduleList = observer(() => {
  const store = useLocalStore<ScheduleListScreenStore>();
  const { list, tab, filter } = store;
  return (
    <Page title="排产单">
      <SegmentedTabs tabs={tabs} selected={tab} onSelect={key => store.select(key)} />
      <ListToolbar list={list} placeholder="搜索款号" filter={filter} />
      <PagedListView
        list={list}
        emptyText="暂无排产单"
        renderItem={schedule => (
          <ScheduleCard
            schedule={schedule}
            tone={scheduleLook(schedule.status).tone}
            orderLabel="已转生产单"
          />
        )}
      />
    </Page>
  );
});

export const ScheduleListScreen = withLocalStore(ScheduleList, ScheduleListScreenStore);
