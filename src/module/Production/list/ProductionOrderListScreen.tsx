import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { AddButton } from '@/components/basic/AddButton';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { ProductionOrderCard } from '../card/ProductionOrderCard';
import { useProductionOrderChipActions } from '../card/useProductionOrderChipActions';
import { ProductionOrderListScreenStore } from './ProductionOrderListScreenStore';

const ProductionOrderList = observer(() => {
  const store = useLocalStore<ProductionOrderListScreenStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const showChipActions = useProductionOrderChipActions();

  return (
    <Page
      title={t('productionOrder.list.title')}
      rightItem={
        <AddButton
          label={t('productionOrder.list.create')}
          onPress={() => navigate('ProductionOrderCreate')}
        />
      }
    >
      <ListToolbar
        list={store.list}
        placeholder={t('productionOrder.list.searchPlaceholder')}
        filter={store.filter}
      />
      <PagedListView
        list={store.list}
        renderItem={order => (
          <ProductionOrderCard
            item={order}
            consignSummary={store.consignSummaries.of(order)}
            onPress={() => navigate('ProductionOrderDetail', { id: order.id })}
            onChipPress={chip => showChipActions(order, chip)}
          />
        )}
      />
    </Page>
  );
});

export const ProductionOrderListScreen = withLocalStore(ProductionOrderList, ProductionOrderListScreenStore);
