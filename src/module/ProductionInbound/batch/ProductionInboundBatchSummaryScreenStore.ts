import { makeAutoObservable, observableRef, runInAction, when } from 'mobx';
import { type FinishedWarehouse, InventoryApi } from '@/api/InventoryApi';
import { ProductionInboundApi } from '@/api/ProductionInboundApi';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { Page } from '@/api/readPage';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { Editor } from '@/components/editor/Editor';
import { sumQty } from '@/components/quantity';
import { Submit } from '@/components/submit';
import { Toast } from '@/components/Toast';
import { DLError, errorText, isCancel, isUnanswered, NetErrorType } from '@/services/http';
import { type InboundTerms, newTerms } from '../terms';
import { askHowToGoOn } from './askHowToGoOn';
import { BatchOrder } from './BatchOrder';

/** Ends a run without a word, because the user has chosen so. */
const calledOff = () => new DLError('', { type: NetErrorType.cancelRequest });

@injectable()
export class ProductionInboundBatchSummaryScreenStore {
  /** The orders have not been read yet. */
  isOpening = true;
  /** An order with nothing to take in, which holds up all others. */
  errors: { order?: BatchOrder } = {};
  /** What all orders have in common. A warehouse that is the only one is chosen already. */
  readonly terms: Editor<InboundTerms, Page<FinishedWarehouse>>;
  readonly submit = new Submit();
  private all: BatchOrder[] = [];

  constructor(
    private readonly productionOrders: ProductionOrderApi,
    private readonly inbounds: ProductionInboundApi,
    inventory: InventoryApi,
    user: UserStore,
  ) {
    this.terms = new Editor<InboundTerms, Page<FinishedWarehouse>>({
      start: () => newTerms(user),
      read: () => inventory.queryFinishedWarehousePage({ delflag: 0, pageNo: 1, pageSize: 2 }),
      draftOf: ({ rows, total = 0 }) => {
        const [{ id, name }] = rows.length === 1 && total <= 1 ? rows : [{ id: undefined, name: '' }];
        return { ...newTerms(user), warehouseId: id, warehouseName: name };
      },
      send: async () => {},
    });
    makeAutoObservable<ProductionInboundBatchSummaryScreenStore, 'all' | 'productionOrders' | 'inbounds'>(
      this,
      {
        ...{ terms: false, submit: false, productionOrders: false, inbounds: false },
        ...{ all: observableRef, errors: observableRef },
      },
    );
  }

  /** For the screen, when it opens. */
  openFor(ids: unknown) {
    const wanted: number[] = Array.isArray(ids) ? ids : [];
    this.all = wanted.map(id => new BatchOrder(id, this.productionOrders, this.inbounds));
    when(
      () => this.all.every(order => order.isSettled),
      () =>
        runInAction(() => {
          this.isOpening = false;
        }),
    );
  }

  get orders() {
    return this.all.filter(order => !order.isGone);
  }

  get totalQty() {
    return sumQty(this.orders, order => order.totalQty);
  }

  get isTouched() {
    return this.terms.isTouched || this.orders.some(order => order.isTouched);
  }

  /** Why nothing can be sent yet. */
  get obstacle() {
    const { warehouseId, staffId } = this.terms.draft;
    if (!warehouseId) return t('productionInbound.summary.warehousePlaceholder');
    if (!staffId) return t('productionInbound.summary.staffPlaceholder');
    if (this.orders.some(({ record }) => !record.value))
      return t('productionInbound.summary.submitDisabledFailedPending');
    return this.orders.length ? undefined : t('productionInbound.summary.submitDisabledEmpty');
  }

  /** Takes in one order after another. */
  run(navigation: Navigation) {
    const count = this.orders.length;
    return this.submit.run(say => this.takeInAll(say), {
      busy: t('productionInbound.submit.progress', { current: 1, total: count }),
      failed: t('productionInbound.submit.defaultErrorReason'),
      failure: 'toast',
      onSuccess: isComplete =>
        isComplete && Toast.success(t('productionInbound.submit.success', { count }), 1.5),
      leave: {
        navigation,
        to: () => navigation.returnTo('ProductionInboundList', { refreshTick: Date.now() }),
      },
    });
  }

  /** Completes with false when the user gives up what is left. */
  private async takeInAll(say: (text: string) => void) {
    this.refuseEmpty(this.orders);
    // Others may have taken some of it in since.
    await Promise.all(this.orders.map(order => order.readAgain()));
    const { orders } = this;
    this.refuseEmpty(orders);
    const total = orders.length;
    for (const [done, order] of orders.entries()) {
      say(t('productionInbound.submit.progress', { current: done + 1, total }));
      for (let tries = 0; !order.isGone; tries++) {
        try {
          if (tries) await order.readAgain();
          if (order.isGone) break;
          this.refuseEmpty([order]);
          await order.takeIn(this.terms.draft);
        } catch (error) {
          if (isCancel(error)) throw error;
          const reason = isUnanswered(error)
            ? t('common.noAnswer')
            : errorText(error, t('productionInbound.submit.defaultErrorReason'));
          const pending = total - done - 1;
          const choice = await askHowToGoOn({ success: done, failedCode: order.code, reason, pending });
          if (choice === 'abandon') return false;
          if (choice === 'keepRest') throw calledOff();
        }
      }
    }
    return true;
  }

  private refuseEmpty(orders: BatchOrder[]) {
    const order = orders.find(({ totalQty }) => !totalQty);
    this.errors = { order };
    if (order) throw new Error(t('productionInbound.summary.qtyZeroFail', { code: order.code }));
  }
}
