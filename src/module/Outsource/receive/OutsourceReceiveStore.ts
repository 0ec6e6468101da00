import { makeAutoObservable } from 'mobx';
import { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { confirm } from '@/components/confirm';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { canReceive } from '../outsourceStatus';
import { byFactory } from './byFactory';
import { OneStepReceipt, type Process } from './OneStepReceipt';
import { OrderReceipt } from './OrderReceipt';

@injectable()
export class OutsourceReceiveStore {
  private process: Partial<Process> = {};
  /** The orders of the process. */
  readonly orders = new LoadedRecord(() => this.fetchOrders(), {
    failed: t('outsourceOrder.receive.loadOrdersFailed'),
    onLoad: () => {
      this.orderId ??= this.factories[0]?.orders[0].id;
    },
  });
  orderId?: number = undefined;
  readonly receipt: OrderReceipt;
  readonly oneStep: OneStepReceipt;

  constructor(
    private readonly api: OutsourceApi,
    user: UserStore,
  ) {
    this.receipt = new OrderReceipt(api, {
      isPriced: false,
      failed: t('outsourceOrder.receive.loadDetailFailed'),
    });
    this.oneStep = new OneStepReceipt(api, user, () => this.process as Process);
    makeAutoObservable<OutsourceReceiveStore, 'api'>(this, {
      ...{ api: false, orders: false, receipt: false, oneStep: false },
    });
  }

  /** For the screen, when it opens. */
  start(process: Partial<Process>) {
    this.process = process;
  }

  /** An order that others have completed meanwhile stays for as long as it is chosen. */
  get factories() {
    return byFactory(
      (this.orders.value ?? []).filter(order => canReceive(order) || order.id === this.orderId),
    );
  }

  get factory() {
    return this.factories.find(({ orders }) => orders.some(({ id }) => id === this.orderId));
  }

  /** How goods of the process can be taken in; nothing until its orders are known. */
  get way(): 'order' | 'oneStep' | 'none' | undefined {
    const { value, loading } = this.orders;
    const { productionOrderId, processId } = this.process;
    if (this.oneStep.editor.submit.isLeaving) return 'oneStep';
    if (!value || loading.kind === 'open') return undefined;
    if (this.factories.length) return 'order';
    if (this.hasOrders || !productionOrderId || !processId) return 'none';
    // After a failed re-reading there may be an order by now: a second one for the same goods must not be made.
    return loading.error ? undefined : 'oneStep';
  }

  get hasOrders() {
    return !!this.orders.value?.some(({ status }) => status !== 'CANCELLED');
  }

  async choose(order: OutsourceOrder) {
    if (order.id === this.orderId) return;
    if (this.receipt.totalQty) {
      const title = t('outsourceOrder.receive.switchTitle');
      if (!(await confirm({ title, message: t('outsourceOrder.receive.switchMsg') }))) return;
      this.receipt.editor.set({ qty: {}, remark: '' });
    }
    this.setOrder(order.id);
  }

  private setOrder(id: number) {
    this.orderId = id;
  }

  private async fetchOrders() {
    const { productionOrderId, processId } = this.process;
    // Opened for no production order it has none.
    if (!productionOrderId) return [];
    const page = await this.api.listOutsourceOrders({
      productionOrderId,
      processId,
      pageNo: 1,
      pageSize: 100,
    });
    return page.rows;
  }
}
