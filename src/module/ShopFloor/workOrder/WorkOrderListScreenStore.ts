import { makeAutoObservable } from 'mobx';
import { type WorkOrder, WorkOrderApi, type WorkOrderQuery, type WorkOrderStatus } from '@/api/WorkOrderApi';
import { injectable } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import type { PageQuery } from '@/components/list/pages';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { WorkOrderActions } from './WorkOrderActions';
import { groupWorkOrders, listRows } from './workOrderCards';
import { workOrderFilter } from './workOrderFilter';

const PAGE = 100;

type Tab = { key: 'ALL' | 'IN_PROGRESS' | 'COMPLETED'; label: string; statusList?: WorkOrderStatus[] };

const TABS: Tab[] = [
  { key: 'ALL', label: '全部' },
  { key: 'IN_PROGRESS', label: '未交货', statusList: ['IN_PROGRESS'] },
  { key: 'COMPLETED', label: '已交货', statusList: ['COMPLETED'] },
];

@injectable()
export class WorkOrderListScreenStore {
  tab: Tab['key'] = 'IN_PROGRESS';
  /** What the rows answer, but for the tab. */
  private asked: WorkOrderQuery = {};

  readonly filter = workOrderFilter(() => this.list.reload());
  readonly list = new PagedList<WorkOrder>(page => this.fetchPage(page), {
    pageSize: PAGE,
  });
  readonly counts = new LoadedRecord(() => this.count());
  readonly actions: WorkOrderActions;

  constructor(private readonly api: WorkOrderApi) {
    this.actions = new WorkOrderActions(api, (id, fields) => {
      const work = this.list.rows.find(row => row.id === id);
      if (work) this.list.put({ ...work, ...fields });
    });
    makeAutoObservable<WorkOrderListScreenStore, 'api' | 'asked'>(this, {
      api: false,
      asked: false,
      filter: false,
      list: false,
      counts: false,
      actions: false,
    });
  }

  get tabs() {
    return TABS.map(({ key, label }, at) => {
      const count = this.counts.value?.[at];
      return { key, label: count ? `${label} (${count})` : label };
    });
  }

  get rows() {
    return listRows(groupWorkOrders(this.list.rows, PAGE));
  }

  setTab(tab: Tab['key']) {
    if (tab === this.tab) return;
    this.tab = tab;
    this.list.reload();
  }

  private fetchPage({ keyword, ...page }: PageQuery) {
    const filter = this.filter.read();
    const query = { ...filter, styleCode: filter.styleCode || keyword };
    if (page.pageNo === 1) this.countAgain(query);
    const { statusList } = TABS.find(({ key }) => key === this.tab) as Tab;
    return this.api.list({ ...page, ...query, statusList });
  }

  /** The numbers on the tabs follow the list. */
  private countAgain(query: WorkOrderQuery) {
    this.asked = query;
    if (this.list.loading.kind === 'open') this.counts.reload();
    else this.counts.reloadQuietly();
  }

  private async count() {
    const one = { ...this.asked, pageNo: 1, pageSize: 1 };
    const pages = await Promise.all(TABS.map(({ statusList }) => this.api.list({ ...one, statusList })));
    return pages.map(({ total = 0 }) => total);
  }
}
