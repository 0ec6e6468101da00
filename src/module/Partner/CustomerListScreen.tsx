import { observer } from 'mobx-react-lite';
import { type Customer, CustomerApi } from '@/api/CustomerApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedList } from '@/components/list/PagedList';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { RecordCard } from '@/components/record/RecordCard';

@injectable()
class CustomerListScreenStore {
  readonly list = new PagedList<Customer>(page => this.api.getPage(page));

  constructor(private readonly api: CustomerApi) {}
}

/** Customers are kept elsewhere: here they are only looked up. */
const CustomerList = observer(() => {
  const { list } = useLocalStore<CustomerListScreenStore>();
  const { t } = useI18n();
  return (
    <Page title={t('customerList.title')}>
      <ListToolbar list={list} placeholder={t('customerList.searchPlaceholder')} />
      <PagedListView
        list={list}
        emptyText={t('customerList.empty')}
        renderItem={({ name, phone }) => (
          <RecordCard title={name || '-'} name={phone && `${t('terms.phone')} ${phone}`} />
        )}
      />
    </Page>
  );
});

export const CustomerListScreen = withLocalStore(CustomerList, CustomerListScreenStore);
