import { observer } from 'mobx-react-lite';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { GroupHead, GroupRow } from '@/components/list/GroupRow';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { WorkOrderCard } from './WorkOrderCard';
import { WorkOrderListScreenStore } from './WorkOrderListScreenStore';

const WorkOrderList = observer(() => {
  const store = useLocalStore<WorkOrderListScreenStore>();
  const { navigate } = useNavigation();
  return (
    <Page title="工单管理">
      <SegmentedTabs tabs={store.tabs} selected={store.tab} onSelect={tab => store.setTab(tab)} />
      <ListToolbar list={store.list} placeholder="搜索款号" filter={store.filter} />
      <PagedListView
        list={store.list}
        items={store.rows}
        keyOf={({ key }) => key}
        emptyText="暂无工单"
        renderItem={({ group, card, isLast }) =>
          card ? (
            <GroupRow isLast={isLast}>
              <WorkOrderCard
                card={card}
                actions={store.actions}
                onPress={() => navigate('WorkOrderDetail', { id: card.primary.id })}
              />
            </GroupRow>
          ) : (
            <GroupHead name={group.assigneeName} detail={` (${group.rawCount})`} />
          )
        }
      />
    </Page>
  );
});

export const WorkOrderListScreen = withLocalStore(WorkOrderList, WorkOrderListScreenStore);
