import { makeAutoObservable } from 'mobx';
import {
  InventoryTransferApi,
  type InvTransferInVO,
  type InvTransferQuery,
  type TransferBill,
} from '@/api/InventoryTransferApi';
import type { Page } from '@/api/readPage';
import { injectable } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import type { TransferTab } from '../routes';
import { transferFilter, transferQuery } from './transferFilter';

/** Bills of one kind, with their own search and filter. */
function billsOf<Bill extends TransferBill>(
  tab: TransferTab,
  fetchPage: (query: InvTransferQuery) => Promise<Page<Bill>>,
) {
  const filter = transferFilter(tab, () => list.reload());
  const list: PagedList<Bill> = new PagedList(({ keyword: code, ...page }) =>
    fetchPage({ ...page, code, ...transferQuery(filter.read()) }),
  );
  return { list, filter };
}

@injectable()
export class InventoryTransferListScreenStore {
  tab: TransferTab = 'out';
  readonly bills = {
    out: billsOf('out', query => this.api.getTransferOutPage(query)),
    pending: billsOf('pending', query => this.api.getPendingReceiveTransfers(query)),
    in: billsOf<InvTransferInVO>('in', query => this.api.getTransferInPage(query)),
  };

  constructor(private readonly api: InventoryTransferApi) {
    makeAutoObservable(this, { bills: false });
  }

  select(tab: TransferTab) {
    const { keyword } = this.bills[this.tab].list;
    this.tab = tab;
    const { list } = this.bills[tab];
    // The one search field now holds another text, as if it had been typed.
    if (list.loading.isLoaded && list.keyword !== keyword) list.searchSoon();
  }
}
