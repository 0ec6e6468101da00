import { makeAutoObservable, runInAction } from 'mobx';
import type { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrderDetail, RecoveryRecord } from '@/api/OutsourceOrder';
import { readPage } from '@/api/readPage';
import { Loading } from '@/components/load/Loading';
import { type ApiReply, DLError } from '@/services/http';
import { receivedBlock, sentBlock } from './outsourceBlocks';

export type OutsourceTab = 'send' | 'receive';

type Process = { productionOrderId: number; processId: number };

/** A record that the server refuses is left out; one that cannot be asked for fails them all. */
async function detailsOf<T>(items: { id: number }[], ask: (id: number) => Promise<ApiReply<T>>) {
  const replies = await Promise.all(items.map(({ id }) => ask(id)));
  return replies.flatMap(({ code, data }) => (code === 0 && data ? [data] : []));
}

/** What one process of an order sent to factories, and what came back. */
export class OutsourceDetail {
  readonly loading = new Loading({ busy: 'spinner', failure: 'toastAndText' });
  private orders: OutsourceOrderDetail[] = [];
  private records: RecoveryRecord[] = [];

  constructor(
    private readonly api: OutsourceApi,
    private readonly process: Process,
    public tab: OutsourceTab,
  ) {
    makeAutoObservable(this);
  }

  get blocks() {
    return {
      send: this.orders.map(sentBlock),
      receive: this.records.map(record => receivedBlock(record, this.orders)),
    };
  }

  select(tab: OutsourceTab) {
    this.tab = tab;
  }

  open() {
    const take = (records: RecoveryRecord[]) => {
      this.records = records;
    };
    return this.loading.open(() =>
      this.loading.run(
        'open',
        () => this.fetch(),
        take,
        () => {},
      ),
    );
  }

  private async fetch() {
    const reply = await this.api.listOutsourceOrders({ ...this.process, pageNo: 1, pageSize: 100 });
    if (reply?.code !== 0) throw DLError.ofReply(reply, '加载外协单列表失败');
    const valid = readPage(reply.data).rows.filter(({ status }) => status !== 'CANCELLED');
    const orders = await detailsOf(valid, id => this.api.getOutsourceOrderDetail(id));
    // These stay when the receipts cannot be had.
    runInAction(() => {
      this.orders = orders;
    });
    const received = orders.flatMap(order => order.recoveryRecords ?? []);
    const records = await detailsOf(
      received.filter(({ status }) => status === 'VALID'),
      id => this.api.getRecoveryRecordDetail(id),
    );
    return records.toSorted((a, b) => (b.recoveryDate ?? '').localeCompare(a.recoveryDate ?? ''));
  }
}
