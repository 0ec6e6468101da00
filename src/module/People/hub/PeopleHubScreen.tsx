import { observer } from 'mobx-react-lite';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { NotUpdated } from '@/components/load/NotUpdated';
import { useShown } from '@/components/load/useShown';
import { Page } from '@/components/page/Page';
import { RefreshScrollView } from '@/components/page/RefreshScrollView';
import { EntryCard } from './EntryCard';
import { PeopleHubStore } from './PeopleHubStore';
import { RecentUsers } from './RecentUsers';

const inPeople = (page?: { total?: number }) => (page?.total === undefined ? '—' : `${page.total}人`);

const PeopleHub = observer(() => {
  const { overview } = useLocalStore<PeopleHubStore>();
  useShown(overview);
  const { value, loading } = overview;
  return (
    <Page title="人员管理">
      {value?.users && <NotUpdated shown={overview} />}
      <RefreshScrollView isRefreshing={loading.kind === 'refresh'} onRefresh={() => overview.refresh()}>
        <EntryCard
          title="用户管理"
          description="管理系统登录账号，分配角色权限"
          icon="users"
          tint="primary"
          count={inPeople(value?.users)}
          opens={['StaffList']}
        />
        <EntryCard
          title="员工授权"
          description="将员工与系统账号绑定"
          icon="key"
          tint="accentPurple"
          count={inPeople(value?.authorized)}
          opens={['StaffAuth']}
        />
        <EntryCard
          title="工人管理"
          description="管理车间工人信息，分配工种"
          icon="hard-hat"
          tint="warning"
          count={inPeople(value?.workers)}
          opens={['WorkerList']}
        />
        <EntryCard
          title="员工设备管理"
          description="审批新设备登录申请，撤销已授权设备"
          icon="smartphone"
          tint="success"
          opens={['TrustedDeviceScreen']}
        />
        <RecentUsers
          users={value?.users?.rows}
          onRetry={value && !loading.kind ? () => overview.refresh() : undefined}
        />
      </RefreshScrollView>
    </Page>
  );
});

/** The way to everything about the people of the factory. */
export const PeopleHubScreen = withLocalStore(PeopleHub, PeopleHubStore);
