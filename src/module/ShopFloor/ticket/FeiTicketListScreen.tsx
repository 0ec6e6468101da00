import { observer } from 'mobx-react-lite';
import { type FeiTicket, FeiTicketApi, type FeiTicketQuery } from '@/api/FeiTicketApi';
import { type ParamsOf, useNavigation, useParams } from '@/app/navigation/useNavigation';
import { injectable, Opened, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ListToolbar } from '@/components/list/ListToolbar';
import { PagedList } from '@/components/list/PagedList';
import { PagedListView } from '@/components/list/PagedListView';
import { Page } from '@/components/page/Page';
import { FeiTicketCard } from './FeiTicketCard';
import { feiTicketFilter } from './feiTicketFilter';

@injectable()
class FeiTicketListScreenStore {
  /** The one order whose tickets are listed; none for those of all orders. */
  private readonly order: Pick<FeiTicketQuery, 'orderId' | 'cuttingOrderId'>;

  readonly filter = feiTicketFilter(
    () => Boolean(this.order.orderId || this.order.cuttingOrderId),
    () => this.list.reload(),
  );
  readonly list = new PagedList<FeiTicket>(({ keyword, ...page }) => {
    const filter = this.filter.read();
    return this.api.list({ ...page, ...filter, ticketCode: filter.ticketCode || keyword, ...this.order });
  });

  constructor(
    private readonly api: FeiTicketApi,
    { params: { orderId, cuttingOrderId } }: Opened<ParamsOf<'FeiTicketList'>>,
  ) {
    this.order = { orderId: orderId || undefined, cuttingOrderId: cuttingOrderId || undefined };
  }
}

const FeiTicketList = observer(() => {
  const store = useLocalStore<FeiTicketListScreenStore>();
  const { orderCode } = useParams<'FeiTicketList'>();
  const { navigate } = useNavigation();
  return (
    <Page title={orderCode ? `菲票 · ${orderCode}` : '菲票管理'}>
      <ListToolbar list={store.list} placeholder="搜索菲票号" filter={store.filter} />
      <PagedListView
        list={store.list}
        emptyText="暂无菲票"
        moreText="加载中"
        renderItem={ticket => (
          <FeiTicketCard
            ticket={ticket}
            onPress={() => navigate('FeiTicketDetail', { id: ticket.id })}
            onSplit={() => navigate('FeiTicketSplit', { id: ticket.id })}
          />
        )}
      />
    </Page>
  );
});

export const FeiTicketListScreen = withLocalStore(FeiTicketList, FeiTicketListScreenStore);
