import { makeAutoObservable, observableRef, reaction } from 'mobx';
import { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { t } from '@/app/i18n/i18n';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { confirm } from '@/components/message/confirm';
import { canReceive } from '../outsourceStatus';
import { byFactory } from './byFactory';
import { hasOrder, OneStepReceipt } from './OneStepReceipt';
import { OrderReceipt } from './OrderReceipt';

@injectable()
export class OutsourceReceiveStore {
  orderId?: number = undefined;
  receipt: OrderReceipt;
  /** Reads the orders of the process, too: which way goods come in depends on them. */
  readonly oneStep: OneStepReceipt;

  constructor(
    private readonly api: OutsourceApi,
    user: UserStore,
    private readonly opened: Opened<ParamsOf<'OutsourceReceive'>>,
  ) {
    this.receipt = this.newReceipt();
    this.oneStep = new OneStepReceipt(api, user, opened.params);
    makeAutoObservable<OutsourceReceiveStore, 'api' | 'opened'>(this, {
      receipt: observableRef,
      api: false,
      opened: false,
      oneStep: false,
    });
    reaction(
      () => this.oneStep.orders,
      () => this.setOrder(this.orderId ?? this.factories[0]?.orders[0].id),
    );
  }

  /** An order that others have completed meanwhile stays for as long as it is chosen. */
  get factories() {
    return byFactory(this.oneStep.orders.filter(order => canReceive(order) || order.id === this.orderId));
  }

  get factory() {
    return this.factories.find(({ orders }) => orders.some(({ id }) => id === this.orderId));
  }

  /** How goods of the process can be taken in; nothing until its orders are known. */
  get way(): 'order' | 'oneStep' | 'none' | undefined {
    const { saved, submit } = this.oneStep.editor;
    const { productionOrderId, processId } = this.opened.params;
    if (submit.isBusy) return 'oneStep';
    if (!saved) return undefined;
    if (this.factories.length) return 'order';
    return this.hasOrders || !productionOrderId || !processId ? 'none' : 'oneStep';
  }

  get hasOrders() {
    return hasOrder(this.oneStep.orders);
  }

  /** Somebody has written an order while goods without one were entered here. */
  get isOvertaken() {
    return this.hasOrders && this.oneStep.editor.isTouched;
  }

  async choose(order: OutsourceOrder) {
    if (order.id === this.orderId) return;
    if (this.receipt.totalQty) {
      const title = t('outsourceOrder.receive.switchTitle');
      if (!(await confirm({ title, message: t('outsourceOrder.receive.switchMsg') }))) return;
      this.receipt.editor.set({ remark: '' });
    }
    this.setOrder(order.id);
  }

  /** Each order has a receipt of its own, which knows nothing of what was sent or read for another. */
  private setOrder(id?: number) {
    if (id === this.orderId) return;
    const { receiverId, receiverName, remark } = this.receipt.editor.draft;
    this.orderId = id;
    this.receipt = this.newReceipt();
    this.receipt.editor.set({ receiverId, receiverName, remark });
  }

  private newReceipt() {
    return new OrderReceipt(this.api, {
      isPriced: false,
      failed: t('outsourceOrder.receive.loadDetailFailed'),
    });
  }
}
