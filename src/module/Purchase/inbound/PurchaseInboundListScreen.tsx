import { observer } from 'mobx-react-lite';
import { PurchaseInboundApi, type PurchaseInboundVO } from '@/api/PurchaseInboundApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { AddButton } from '@/components/basic/AddButton';
import { formatDayOrTime } from '@/components/date/format';
import { ListFilter } from '@/components/filter/ListFilter';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedList } from '@/components/list/PagedList';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { BillCard } from '@/components/record/BillCard';
import { PurchaseInboundStatusTag } from './PurchaseInboundStatusTag';
import { type PurchaseInboundFilterValue, purchaseInboundFilter } from './purchaseInboundFilter';

@injectable()
class PurchaseInboundListScreenStore {
  readonly filter = new ListFilter<PurchaseInboundFilterValue>({
    fields: purchaseInboundFilter,
    onChange: (): unknown => this.list.reload(),
  });
  readonly list = new PagedList<PurchaseInboundVO>(page => {
    const { statuses = [], ...filter } = this.filter.read();
    // The server takes one status; several of them are all there are to choose.
    return this.api.queryPage({
      ...page,
      ...filter,
      status: statuses.length === 1 ? statuses[0] : undefined,
    });
  });

  constructor(private readonly api: PurchaseInboundApi) {}
}

const PurchaseInboundList = observer(() => {
  const { list, filter } = useLocalStore<PurchaseInboundListScreenStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  return (
    <Page
      title={t('purchaseInbound.list.title')}
      rightItem={<AddButton label={t('common.add')} onPress={() => navigate('PurchaseInboundEditor')} />}
    >
      <ListToolbar list={list} placeholder={t('purchaseInbound.list.searchPlaceholder')} filter={filter} />
      <PagedListView
        list={list}
        renderItem={inbound => (
          <BillCard
            code={inbound.inboundCode}
            day={formatDayOrTime(inbound.inboundDate || inbound.createdDate)}
            tag={<PurchaseInboundStatusTag inbound={inbound} isRow />}
            facts={[
              `${t('purchaseInbound.list.relatedPrefix')} ${inbound.orderCode || '-'}`,
              `${inbound.supplierName || '-'} · ${inbound.warehouseName || '-'}`,
            ]}
            totalQty={inbound.totalQty}
            onPress={() => navigate('PurchaseInboundDetail', { id: inbound.id })}
          />
        )}
      />
    </Page>
  );
});

export const PurchaseInboundListScreen = withLocalStore(PurchaseInboundList, PurchaseInboundListScreenStore);
