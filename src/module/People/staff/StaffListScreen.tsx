import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { Staff } from '@/api/StaffApi';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { AddButton } from '@/components/AddButton';
import { avatarColor } from '@/components/avatarColor';
import { Chips } from '@/components/Chips';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/Page';
import { StatusTag } from '@/components/StatusTag';
import { Touch } from '@/components/Touch';
import { PersonCard } from '../PersonCard';
import { StaffListScreenStore } from './StaffListScreenStore';

const pills: { label: string; flag?: Staff['flag'] }[] = [
  { label: '全部' },
  { label: '启用', flag: 1 },
  { label: '停用', flag: 0 },
];

const StaffList = observer(() => {
  const store = useLocalStore<StaffListScreenStore>();
  const { navigate } = useNavigation();
  return (
    <Page
      title="用户管理"
      rightItem={<AddButton label="新建用户" onPress={() => navigate('StaffEditScreen')} />}
    >
      <ListToolbar list={store.list} placeholder="搜索用户名 / 姓名" waitsForSubmit />
      <View style={styles.pills}>
        <Chips
          isOnPage
          chips={pills.map(({ label, flag }) => ({
            key: label,
            label,
            isActive: flag === store.flag,
            onPress: () => store.select(flag),
          }))}
        />
      </View>
      <PagedListView
        list={store.list}
        emptyText="暂无用户"
        endText="— 已加载全部 —"
        renderItem={staff => <StaffCard staff={staff} />}
      />
    </Page>
  );
});

/** The people who sign in to the system. */
export const StaffListScreen = withLocalStore(StaffList, StaffListScreenStore);

const StaffCard = observer(({ staff }: { staff: Staff }) => {
  const store = useLocalStore<StaffListScreenStore>();
  const { navigate } = useNavigation();
  const { id, name, code, depname, flag } = staff;
  const isEnabled = flag === 1;
  const isRunning = store.submit.isRunning(id);
  return (
    <PersonCard
      name={name}
      code={code}
      avatar={{ backgroundColor: avatarColor(name || code || String(id)) }}
      isPale={!isEnabled}
      facts={[code && `工号 ${code}`, depname]}
      onPress={() => navigate('StaffDetail', { staff })}
      action={
        <Touch
          role="switch"
          aria-checked={isEnabled}
          aria-disabled={isRunning}
          onPress={() => store.switchOver(staff)}
          style={[styles.status, isRunning && styles.running]}
        >
          <StatusTag dot tone={isEnabled ? 'success' : 'neutral'} label={isEnabled ? '启用' : '停用'} />
        </Touch>
      }
    />
  );
});

const styles = StyleSheet.create({
  pills: { paddingHorizontal: 16, paddingBottom: 4 },
  // As high as a finger without making the card taller.
  status: { minWidth: 44, minHeight: 44, marginVertical: -8, justifyContent: 'center' },
  running: { opacity: 0.45 },
});
