/*
 * Loads the outsource orders of one process with the receipts booked on them, and offers both as
 * blocks for two tabs. A load has two stages: the order details are stored first, then the
 * receipts named in them are fetched and stored through the loading helper. The blocks are derived
 * from these two lists, so nothing else has to be kept in step.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import type { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrderDetail, RecoveryRecord } from '@/api/OutsourceOrder';
import { readAllPages } from '@/api/readPage';
import { Loading } from '@/components/load/Loading';
import { DLError } from '@/services/http';
import { receivedBlock, sentBlock } from './outsourceBlocks';

export type OutsourceTab = 'send' | 'receive';

type Process = { productionOrderId: number; processId: number };

/** A record that the server refuses is left out; every other failure, the server's own included, fails them all. */
async function detailsOf<T>(items: { id: number }[], ask: (id: number) => Promise<T>) {
  // The requests run side by side, yet the results keep the order of the items.
  const details = await Promise.all(
    items.map(({ id }) =>
      ask(id).catch((error): undefined => {
        // Only a positive code counts as a refusal; a missing one is taken as 0 and thrown on.
        if (!(error instanceof DLError && (error.errorCode ?? 0) > 0)) throw error;
      }),
    ),
  );
  // Drops the gaps: [a, undefined, c] becomes [a, c].
  return details.flatMap(detail => detail ?? []);
}

/** What one process of an order sent to factories, and what came back. */
export class OutsourceDetail {
  readonly loading = new Loading({ failed: '加载外协单列表失败' });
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
    return this.loading.open(() => this.reload());
  }

  reload() {
    const take = (records: RecoveryRecord[]) => {
      this.records = records;
    };
    return this.loading.run(
      'open',
      () => this.fetch(),
      take,
      () => {},
    );
  }

  private async fetch() {
    const all = await readAllPages(page => this.api.listOutsourceOrders({ ...this.process, ...page }), 100);
    const valid = all.filter(({ status }) => status !== 'CANCELLED');
    const orders = await detailsOf(valid, id => this.api.getOutsourceOrderDetail(id));
    // These stay when the receipts cannot be had.
    runInAction(() => {
      // After an await the code is no longer inside a MobX action, hence the wrapper.
      this.orders = orders;
    });
    // Receipts are found through the orders, so those of a cancelled or refused order are not
    // asked for.
    const received = orders.flatMap(order => order.recoveryRecords ?? []);
    const records = await detailsOf(
      received.filter(({ status }) => status === 'VALID'),
      id => this.api.getRecoveryRecordDetail(id),
    );
    // Latest first; a receipt without a date compares as an empty string and goes last.
    return records.toSorted((a, b) => (b.recoveryDate ?? '').localeCompare(a.recoveryDate ?? ''));
  }
}
