import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { NotUpdated } from '@/components/load/NotUpdated';
import { Figure, Figures } from '@/components/material/Figures';
import { Page } from '@/components/page/Page';
import { AuthCard } from './AuthCard';
import { type AuthTab, StaffAuthScreenStore } from './StaffAuthScreenStore';

const tabs: { key: AuthTab; label: string }[] = [
  { key: 'authorized', label: '已授权' },
  { key: 'unauthorized', label: '未授权' },
];

const StaffAuth = observer(() => {
  const store = useLocalStore<StaffAuthScreenStore>();
  return (
    <Page title="员工授权">
      <ListToolbar list={store.list} placeholder="搜索员工姓名" waitsForSubmit />
      <SegmentedTabs tabs={tabs} selected={store.tab} onSelect={tab => store.select(tab)} />
      <PagedListView
        list={store.list}
        header={<Counts />}
        emptyText={store.tab === 'authorized' ? '暂无已授权员工' : '暂无未授权员工'}
        endText="— 已加载全部 —"
        renderItem={entry => <AuthCard entry={entry} />}
      />
    </Page>
  );
});

/** Who may sign in on the app, and with which mobile. */
export const StaffAuthScreen = withLocalStore(StaffAuth, StaffAuthScreenStore);

const Counts = observer(() => {
  const { counts } = useLocalStore<StaffAuthScreenStore>();
  const { authorized, unauthorized } = counts.value ?? {};
  const { colors } = useTheme();
  const isKnown = authorized !== undefined && unauthorized !== undefined;
  return (
    <Card style={styles.counts}>
      <Figures>
        <Figure label="已授权" value={authorized ?? '—'} color={colors.textSuccess} />
        <Figure label="未授权" value={unauthorized ?? '—'} color={colors.textWarning} />
        <Figure label="总员工" value={isKnown ? authorized + unauthorized : '—'} />
      </Figures>
      <NotUpdated shown={counts} />
    </Card>
  );
});

const styles = StyleSheet.create({ counts: { marginBottom: 12, padding: 12 } });
