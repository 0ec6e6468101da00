import { makeAutoObservable, reaction } from 'mobx';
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
  readonly receipt: OrderReceipt;
  /** Reads the orders of the process, too: which way goods come in depends on them. */
  readonly oneStep: OneStepReceipt;

  constructor(
    api: OutsourceApi,
    user: UserStore,
    private readonly opened: Opened<ParamsOf<'OutsourceReceive'>>,
  ) {
    this.receipt = new OrderReceipt(api, {
      isPriced: false,
      failed: t('outsourceOrder.receive.loadDetailFailed'),
    });
    this.oneStep = new OneStepReceipt(api, user, opened.params);
    makeAutoObservable<OutsourceReceiveStore, 'opened'>(this, {
      ...{ opened: false, receipt: false, oneStep: false },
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
      this.receipt.editor.set({ qty: {}, remark: '' });
    }
    this.setOrder(order.id);
  }

  private setOrder(id?: number) {
    this.orderId = id;
  }
}
