import { makeAutoObservable, observableRef, runInAction, when } from 'mobx';
import { type FinishedWarehouse, InventoryApi } from '@/api/InventoryApi';
import { ProductionInboundApi } from '@/api/ProductionInboundApi';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { Page } from '@/api/readPage';
import { t } from '@/app/i18n/i18n';
import type { Navigation, ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { Editor } from '@/components/editor/Editor';
import { tellChanges } from '@/components/editor/openLines';
import { callOff, Submit, type SubmitOptions } from '@/components/load/submit';
import { Toast } from '@/components/message/Toast';
import { sumQty } from '@/components/values/quantity';
import { errorText, isCancel, isUnanswered } from '@/services/http';
import { type InboundTerms, newTerms } from '../terms';
import { askHowToGoOn } from './askHowToGoOn';
import { BatchOrder } from './BatchOrder';

/** Ends a run when others have taken what it would take in: the user looks at that first. */
function showTaken(orders: BatchOrder[]) {
  if (tellChanges(orders.flatMap(order => order.takeChanges()))) callOff();
}

/** What was read longer ago, while another order came in on a slow line, is read again before it is sent. */
const FRESH_FOR = 2000;

@injectable()
export class ProductionInboundBatchSummaryScreenStore {
  /** The orders have not been read yet. */
  isOpening = true;
  /** An order with nothing to take in, which holds up all others. */
  errors: { order?: BatchOrder } = {};
  /** What all orders have in common. A warehouse that is the only one is chosen already. */
  readonly terms: Editor<InboundTerms, Page<FinishedWarehouse>>;
  readonly submit = new Submit();
  private readonly all: BatchOrder[];
  /** Ends the last run as a success. */
  private end = () => {};

  constructor(
    productionOrders: ProductionOrderApi,
    inbounds: ProductionInboundApi,
    inventory: InventoryApi,
    user: UserStore,
    { params }: Opened<ParamsOf<'ProductionInboundBatchSummary'>>,
  ) {
    let only = { warehouseId: undefined as number | undefined, warehouseName: '' };
    this.terms = new Editor<InboundTerms, Page<FinishedWarehouse>>({
      start: () => newTerms(user),
      read: () => inventory.queryFinishedWarehousePage({ delflag: 0, pageNo: 1, pageSize: 2 }),
      draftOf: ({ rows: [first, ...others], total = 0 }) => {
        // It stays when there turn out to be more of them later.
        if (first && !others.length && total <= 1)
          only = { warehouseId: first.id, warehouseName: first.name };
        return { ...newTerms(user), ...only };
      },
      send: async () => {},
    });
    const { selectedOrderIds: ids } = params;
    const endIfDone = () => !this.submit.isBusy && !this.queue.length && this.end();
    this.all = Array.isArray(ids)
      ? ids.map(id => new BatchOrder(id, productionOrders, inbounds, endIfDone))
      : [];
    makeAutoObservable<ProductionInboundBatchSummaryScreenStore, 'all' | 'end'>(this, {
      terms: false,
      submit: false,
      all: false,
      end: false,
      errors: observableRef,
    });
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

  /** Those that the run takes in. */
  get queue() {
    return this.orders.filter(order => !order.isLeftOut);
  }

  get totalQty() {
    return sumQty(this.queue, order => order.totalQty);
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
    return this.queue.length ? undefined : t('productionInbound.summary.submitDisabledEmpty');
  }

  /** Takes in one order after another. */
  run(navigation: Navigation) {
    const count = this.queue.length;
    const options: SubmitOptions<boolean> = {
      busy: t('productionInbound.submit.progress', { current: 1, total: count }),
      failed: t('productionInbound.submit.defaultErrorReason'),
      failure: 'toast',
      onSuccess: isComplete =>
        isComplete && Toast.success(t('productionInbound.submit.success', { count }), 1.5),
      leave: {
        navigation,
        to: () => navigation.returnTo('ProductionInboundList', { refreshTick: Date.now() }),
      },
    };
    // The last order may turn out to have come in after the user has kept it.
    this.end = () => void this.submit.run(async () => true, { ...options, busy: '' });
    return this.submit.run(say => this.takeInAll(say), options);
  }

  /** Completes with false when the user gives up what is left. */
  private async takeInAll(say: (text: string) => void) {
    const { queue } = this;
    this.refuseEmpty(queue);
    await Promise.all(queue.map(({ record }) => record.catchUp()));
    const orders = queue.filter(order => !order.isGone);
    showTaken(orders);
    const total = orders.length;
    let readAt = Date.now();
    /** The next one is read meanwhile, so that a long run knows what others do beside it, and takes no longer. */
    const readNext = async (next?: BatchOrder) => {
      await next?.record.reloadQuietly();
      readAt = Date.now();
    };
    for (const [done, order] of orders.entries()) {
      say(t('productionInbound.submit.progress', { current: done + 1, total }));
      for (let tries = 0; !order.isGone; tries++) {
        try {
          const isOld = Date.now() - readAt > FRESH_FOR;
          if (isOld || tries || order.record.loading.error) await order.record.catchUp();
          if (order.isGone) break;
          showTaken([order]);
          await Promise.all([order.takeIn(this.terms.draft), readNext(orders[done + 1])]);
        } catch (error) {
          if (isCancel(error)) throw error;
          const reason = isUnanswered(error)
            ? t('common.noAnswer')
            : errorText(error, t('productionInbound.submit.defaultErrorReason'));
          const pending = total - done - 1;
          const choice = await askHowToGoOn({ success: done, failedCode: order.code, reason, pending });
          if (choice === 'abandon') return false;
          if (choice === 'keepRest' && this.queue.length) callOff();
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
