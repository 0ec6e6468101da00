/*
 * Lists the device applications under three tabs, with a card for each device. Choosing a tab goes
 * to the store, which reloads the list. The cards take the same store from this screen, so a
 * decision made on a card changes the list shown here.
 */
import { observer } from 'mobx-react-lite';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { DeviceCard } from './DeviceCard';
import { type DeviceTab, TrustedDeviceScreenStore } from './TrustedDeviceScreenStore';

/**
 * The keys select which statuses the store asks for; the order here is the order on screen.
 */
const tabs: { key: DeviceTab; label: string }[] = [
  { key: 'pending', label: '待审批' },
  { key: 'approved', label: '已授权' },
  { key: 'archive', label: '历史' },
];

const TrustedDevices = observer(() => {
  const store = useLocalStore<TrustedDeviceScreenStore>();
  return (
    <Page title="员工设备管理">
      <SegmentedTabs tabs={tabs} selected={store.tab} onSelect={tab => store.selectTab(tab)} />
      <PagedListView
        list={store.list}
        emptyText="暂无数据"
        renderItem={device => <DeviceCard device={device} />}
      />
    </Page>
  );
});

/** Where an administrator decides which devices may sign in. */
export const TrustedDeviceScreen = withLocalStore(TrustedDevices, TrustedDeviceScreenStore);
