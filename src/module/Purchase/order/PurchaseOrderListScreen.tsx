import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { AddButton } from '@/components/basic/AddButton';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { materialTypeText } from '@/components/material/materialKind';
import { Page } from '@/components/page/Page';
import { PurchaseOrderCard } from './PurchaseOrderCard';
import { PurchaseOrderListScreenStore } from './PurchaseOrderListScreenStore';

const PurchaseOrderList = observer(() => {
  const store = useLocalStore<PurchaseOrderListScreenStore>();
  const { materialType } = useParams<'PurchaseOrderList'>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const type = materialType ?? store.filter.read().materialType;
  return (
    <Page
      title={type ? `${materialTypeText(type)}采购单` : t('purchaseOrder.list.title')}
      rightItem={
        <AddButton
          label={t('common.add')}
          onPress={() => navigate('PurchaseOrderEditor', { materialType: type ?? 'FABRIC' })}
        />
      }
    >
      <ListToolbar
        list={store.list}
        placeholder={t('purchaseOrder.list.searchPlaceholder')}
        filter={store.filter}
      />
      <PagedListView
        list={store.list}
        renderItem={order => (
          <PurchaseOrderCard
            order={order}
            onPress={() => navigate('PurchaseOrderDetail', { id: order.id })}
          />
        )}
      />
    </Page>
  );
});

export const PurchaseOrderListScreen = withLocalStore(PurchaseOrderList, PurchaseOrderListScreenStore);
