import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { Staff } from '@/api/StaffApi';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { AddButton } from '@/components/basic/AddButton';
import { avatarColor } from '@/components/basic/avatarColor';
import { Chips } from '@/components/basic/Chips';
import { StatusTag } from '@/components/basic/StatusTag';
import { Touch } from '@/components/basic/Touch';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import type { StatusKey } from '@/components/statusList/StatusList';
import { PersonCard } from '../PersonCard';
import { StaffListScreenStore } from './StaffListScreenStore';

const pills: { label: string; status: StatusKey }[] = [
  { label: '全部', status: 'all' },
  { label: '启用', status: 'enabled' },
  { label: '停用', status: 'disabled' },
];

const StaffList = observer(() => {
  const { staff } = useLocalStore<StaffListScreenStore>();
  const { navigate } = useNavigation();
  return (
    <Page
      title="用户管理"
      rightItem={<AddButton label="新建用户" onPress={() => navigate('StaffEditScreen')} />}
    >
      <ListToolbar list={staff.list} placeholder="搜索用户名 / 姓名" waitsForSubmit />
      <View style={styles.pills}>
        <Chips
          isOnPage
          chips={pills.map(({ label, status }) => ({
            key: status,
            label,
            isActive: status === staff.status,
            onPress: () => staff.select(status),
          }))}
        />
      </View>
      <PagedListView
        list={staff.list}
        emptyText="暂无用户"
        endText="— 已加载全部 —"
        renderItem={person => <StaffCard person={person} />}
      />
    </Page>
  );
});

/** The people who sign in to the system. */
export const StaffListScreen = withLocalStore(StaffList, StaffListScreenStore);

const StaffCard = observer(({ person }: { person: Staff }) => {
  const { staff } = useLocalStore<StaffListScreenStore>();
  const { navigate } = useNavigation();
  const { id, name, code, depname } = person;
  const isEnabled = staff.isEnabled(person);
  const isRunning = staff.isRunning(person);
  return (
    <PersonCard
      name={name}
      code={code}
      avatar={{ backgroundColor: avatarColor(name || code || String(id)) }}
      isPale={!isEnabled}
      facts={[code && `工号 ${code}`, depname]}
      onPress={() => navigate('StaffDetail', { staff: person })}
      action={
        <Touch
          role="switch"
          aria-checked={isEnabled}
          aria-disabled={isRunning}
          onPress={() => staff.switchOver(person)}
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
