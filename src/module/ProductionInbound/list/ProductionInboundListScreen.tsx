import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams, useResult } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { PagedListView } from '@/components/list/PagedListView';
import { AppEvents, useAppEvent } from '@/components/message/AppEvents';
import { Page } from '@/components/page/Page';
import { TabPanes } from '@/components/page/TabPanes';
import { BatchBar } from './BatchBar';
import { InboundCard } from './InboundCard';
import { PendingOrders } from './PendingOrders';
import { type InboundTab, ProductionInboundListScreenStore } from './ProductionInboundListScreenStore';

const tabs: InboundTab[] = ['pending', 'history'];

const ProductionInboundList = observer(() => {
  const store = useLocalStore<ProductionInboundListScreenStore>();
  const { productionOrderId } = useParams<'ProductionInboundList'>();
  const { t } = useI18n();
  useResult('ProductionInboundList', ['refreshTick'], () => store.endBatch());
  useAppEvent(AppEvents.productionOrderTakenIn, id => store.untick(id));
  const { tab, isSelecting } = store;
  if (productionOrderId)
    return (
      <Page title={t('productionInbound.list.title')}>
        <History />
      </Page>
    );
  return (
    <Page title={t('productionInbound.list.title')} footer={tab === 'pending' && isSelecting && <BatchBar />}>
      <SegmentedTabs
        tabs={tabs.map(key => ({ key, label: t(`productionInbound.tab.${key}`) }))}
        selected={tab}
        onSelect={key => store.showTab(key)}
      />
      <TabPanes selected={tab} render={key => (key === 'pending' ? <PendingOrders /> : <History />)} />
    </Page>
  );
});

export const ProductionInboundListScreen = withLocalStore(
  ProductionInboundList,
  ProductionInboundListScreenStore,
);

const History = observer(() => {
  const { history } = useLocalStore<ProductionInboundListScreenStore>();
  const { navigate } = useNavigation();
  return (
    <PagedListView
      list={history}
      hasGap
      renderItem={inbound => (
        <InboundCard
          inbound={inbound}
          onPress={() => navigate('ProductionInboundDetail', { id: inbound.id })}
        />
      )}
    />
  );
});
