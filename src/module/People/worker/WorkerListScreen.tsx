import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { WorkerType } from '@/api/WorkerApi';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { AddButton } from '@/components/basic/AddButton';
import { Chips } from '@/components/basic/Chips';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import type { StatusKey } from '@/components/statusList/StatusList';
import { WorkerCard } from './WorkerCard';
import { WorkerListScreenStore } from './WorkerListScreenStore';

const tabs: { key: StatusKey; label: string }[] = [
  { key: 'enabled', label: '在职' },
  { key: 'disabled', label: '已停用' },
  { key: 'all', label: '全部' },
];

const types: { label: string; type?: WorkerType }[] = [
  { label: '全部类型' },
  { label: '正式', type: 'REGULAR' },
  { label: '临时', type: 'TEMPORARY' },
];

const WorkerList = observer(() => {
  const store = useLocalStore<WorkerListScreenStore>();
  const { workers } = store;
  const { navigate } = useNavigation();
  return (
    <Page
      title="工人管理"
      rightItem={<AddButton label="新建工人" onPress={() => navigate('WorkerEditScreen')} />}
    >
      <ListToolbar list={workers.list} placeholder="搜索姓名 / 工号" waitsForSubmit />
      <SegmentedTabs tabs={tabs} selected={workers.status} onSelect={status => workers.select(status)} />
      <View style={styles.types}>
        <Chips
          isOnPage
          chips={types.map(({ label, type }) => ({
            key: label,
            label,
            isActive: type === store.type,
            onPress: () => store.selectType(type),
          }))}
        />
      </View>
      <PagedListView
        list={workers.list}
        emptyText="暂无工人"
        endText="— 已加载全部 —"
        renderItem={worker => <WorkerCard worker={worker} />}
      />
    </Page>
  );
});

/** The people who do the piecework. */
export const WorkerListScreen = withLocalStore(WorkerList, WorkerListScreenStore);

const styles = StyleSheet.create({ types: { paddingHorizontal: 16, paddingVertical: 4 } });
