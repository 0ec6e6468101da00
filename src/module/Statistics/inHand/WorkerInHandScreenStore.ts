import { makeAutoObservable } from 'mobx';
import { type WorkOrder, WorkOrderApi } from '@/api/WorkOrderApi';
import { injectable } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import { sumQty } from '@/components/values/quantity';
import { groupInHand, rowsInHand } from './inHand';

@injectable()
export class WorkerInHandScreenStore {
  /** As typed; nothing is looked for until the user asks. */
  text = '';
  /** The bundle ticket that the list is about; '' for all work in hand. */
  ticketCode = '';
  readonly list = new PagedList<WorkOrder>(
    ({ pageNo, pageSize }) =>
      this.api.list({
        pageNo,
        pageSize,
        statusList: ['IN_PROGRESS'],
        ticketCode: this.ticketCode || undefined,
      }),
    // Who holds most is only known from all of it: it is one group, which shows when it is whole.
    { groupOf: () => '' },
  );

  constructor(private readonly api: WorkOrderApi) {
    makeAutoObservable<WorkerInHandScreenStore, 'api'>(this, { api: false, list: false });
  }

  get groups() {
    return groupInHand(this.list.rows);
  }

  get rows() {
    return rowsInHand(this.groups);
  }

  get summary() {
    const { loading, rows, total, hasMore, countRead } = this.list;
    if (!loading.isLoaded) return '— 个工人 · — 张工单 · — 件';
    if (hasMore) return `已读取 ${countRead}/${total} 张工单`;
    return `${this.groups.length} 个工人 · ${rows.length} 张工单 · ${sumQty(rows, ({ planQty }) => planQty)} 件`;
  }

  setText(text: string) {
    this.text = text;
  }

  search() {
    const code = this.text.trim();
    const { loading, hasFailedMore } = this.list;
    if (code !== this.ticketCode || loading.error) {
      this.ticketCode = code;
      this.list.reload();
    } else if (hasFailedMore) this.list.loadMore();
  }

  clear() {
    this.text = '';
    this.search();
  }
}
