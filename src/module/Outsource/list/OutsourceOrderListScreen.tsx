import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { useEnumOptions } from '@/components/values/useEnumOptions';
import { OutsourceOrderCard } from './OutsourceOrderCard';
import { OutsourceOrderListScreenStore } from './OutsourceOrderListScreenStore';

const OutsourceOrderList = observer(() => {
  const store = useLocalStore<OutsourceOrderListScreenStore>();
  const navigation = useNavigation();
  const { t } = useI18n();
  // The filter offers them, above an empty list too.
  useEnumOptions('OutsourceOrderStatus');

  return (
    <Page title={t('outsourceOrder.list.title')}>
      <ListToolbar
        list={store.list}
        placeholder={t('outsourceOrder.list.searchPlaceholder')}
        filter={store.filter}
      />
      <PagedListView
        list={store.list}
        renderItem={order => (
          <OutsourceOrderCard
            order={order}
            onPress={() => store.openOrder(order, navigation)}
            onVoid={() => store.voidOrder(order)}
          />
        )}
      />
    </Page>
  );
});

export const OutsourceOrderListScreen = withLocalStore(OutsourceOrderList, OutsourceOrderListScreenStore);
