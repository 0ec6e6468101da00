import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useResult } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { TabPanes } from '@/components/page/TabPanes';
import type { TransferTab } from '../routes';
import { InventoryTransferListScreenStore } from './InventoryTransferListScreenStore';
import { TransferCard } from './TransferCard';

const tabs: TransferTab[] = ['out', 'pending', 'in'];

const InventoryTransferList = observer(() => {
  const store = useLocalStore<InventoryTransferListScreenStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const { tab, bills } = store;
  useResult(
    'InventoryTransferListScreen',
    ['refreshTab'],
    ({ refreshTab }) => refreshTab && store.select(refreshTab),
  );
  return (
    <Page
      title={t('inventoryTransfer.list.title')}
      rightItem={tab === 'out' && t('inventoryTransfer.list.create')}
      onRightItemClick={() => navigate('InventoryTransferEditScreen', { mode: 'create' })}
    >
      <ListToolbar {...bills[tab]} placeholder={t('inventoryTransferFilter.placeholder')} />
      <SegmentedTabs
        tabs={tabs.map(key => ({ key, label: t(`inventoryTransfer.list.tabs.${key}`) }))}
        selected={tab}
        onSelect={key => store.select(key)}
      />
      <TabPanes selected={tab} render={key => <Bills tab={key} />} />
    </Page>
  );
});

export const InventoryTransferListScreen = withLocalStore(
  InventoryTransferList,
  InventoryTransferListScreenStore,
);

const Bills = observer(({ tab }: { tab: TransferTab }) => {
  const { bills } = useLocalStore<InventoryTransferListScreenStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const type = tab === 'in' ? 'in' : 'out';
  return (
    <PagedListView
      list={bills[tab].list}
      header={<View style={styles.gap} />}
      emptyText={t('inventoryTransfer.list.empty')}
      moreText={t('inventoryTransfer.list.loadMore')}
      endText={t('inventoryTransfer.list.noMore')}
      renderItem={bill => (
        <TransferCard
          bill={bill}
          type={type}
          onPress={() =>
            navigate(type === 'in' ? 'InventoryTransferInDetailScreen' : 'InventoryTransferOutDetailScreen', {
              id: bill.id,
            })
          }
        />
      )}
    />
  );
});

const styles = StyleSheet.create({ gap: { height: 12 } });
