/*
 * Shows the stock in three tabs, with the sums of the selected one in the footer. The store holds
 * one tab object per kind, and the filter bar, the grid and the summary all work on that same
 * object. Selecting a tab only changes which object is shown, so each keeps its own filters and
 * rows.
 */
import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { SegmentedTabs } from '@/components/basic/SegmentedTabs';
import { PagedGridView } from '@/components/list/PagedGridView';
import { Page } from '@/components/page/Page';
import { TabPanes } from '@/components/page/TabPanes';
import { InventoryQueryScreenStore } from './InventoryQueryScreenStore';
import { StockCell } from './StockCell';
import { StockFilterBar } from './StockFilterBar';
import { StockSummary } from './StockSummary';
import type { StockKind, StockTab } from './StockTab';
import { showInventoryDetail } from './showInventoryDetail';

/**
 * The order of the tabs on screen. Each value also indexes `store.tabs` and ends a translation
 * key.
 */
const kinds: StockKind[] = ['finished', 'fabric', 'accessory'];

const InventoryQuery = observer(() => {
  const store = useLocalStore<InventoryQueryScreenStore>();
  const { t } = useI18n();
  const { tabs, selected } = store;
  return (
    <Page title={t('inventoryQuery.title')} footer={<StockSummary tab={tabs[selected]} />}>
      <SegmentedTabs
        tabs={kinds.map(key => ({ key, label: t(`inventoryQuery.tab.${key}`) }))}
        selected={selected}
        onSelect={kind => store.select(kind)}
      />
      <TabPanes selected={selected} render={kind => <Stock tab={tabs[kind]} />} />
    </Page>
  );
});

export const InventoryQueryScreen = withLocalStore(InventoryQuery, InventoryQueryScreenStore);

/**
 * An observer of its own: it reads the tab's cards and warehouse here, so their changes redraw
 * this pane without the page around it.
 */
const Stock = observer(({ tab }: { tab: StockTab }) => {
  const { t } = useI18n();
  // Without a warehouse filter the cards of several warehouses may mix, so the cells name theirs
  // only then.
  const { warehouse } = tab;
  return (
    <>
      <StockFilterBar tab={tab} />
      <PagedGridView
        list={tab.list}
        items={tab.cards}
        keyOf={({ groupKey }) => groupKey}
        emptyText={t('inventoryQuery.empty')}
        renderItem={card => (
          <StockCell card={card} namesWarehouse={!warehouse} onPress={() => showInventoryDetail(card, tab)} />
        )}
      />
    </>
  );
});
