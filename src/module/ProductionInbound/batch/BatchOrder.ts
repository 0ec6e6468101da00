import { makeAutoObservable, observableRef } from 'mobx';
import type { ProductionInboundApi } from '@/api/ProductionInboundApi';
import type { ProductionOrderDetail } from '@/api/ProductionOrder';
import type { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { t } from '@/app/i18n/i18n';
import { isSame } from '@/app/isSame';
import { merge } from '@/components/editor/merge';
import { changedLines, haveArrived, type OpenLine } from '@/components/editor/openLines';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { AppEvents, emitAppEvent } from '@/components/message/AppEvents';
import { Toast } from '@/components/message/Toast';
import { matrixKey, type QtyMatrix, setCellQty, sumMatrix } from '@/components/values/QtyMatrix';
import { isUnanswered } from '@/services/http';
import { linesInOrder, openGarments, pendingQty, readyGarments } from '../garments';
import { type InboundTerms, inboundOf } from '../terms';

/** One production order of a run: all that is pending comes in, unless the user enters less. */
export class BatchOrder {
  qty: QtyMatrix = {};
  /** No cell takes more. */
  pending: QtyMatrix = {};
  isUnfolded = false;
  /** Not part of the run any more: removed by the user, or taken in. */
  isGone = false;
  readonly record: LoadedRecord<ProductionOrderDetail>;
  /** The order as its user has seen it. */
  private known?: ProductionOrderDetail = undefined;
  /** What was sent without an answer, until the order tells whether it has been taken in. */
  private lost?: OpenLine[] = undefined;

  constructor(
    readonly id: number,
    orders: ProductionOrderApi,
    private readonly inbounds: ProductionInboundApi,
  ) {
    this.record = new LoadedRecord(() => orders.getProductionOrderDetail(id), {
      failed: t('productionInbound.summary.orderLoadFailed'),
      onLoad: order => this.follow(order),
    });
    makeAutoObservable<BatchOrder, 'known' | 'lost' | 'inbounds'>(this, {
      ...{ id: false, record: false, known: false, lost: false, inbounds: false },
      pending: observableRef,
    });
  }

  get code() {
    return this.record.value?.orderCode || `#${this.id}`;
  }

  get totalQty() {
    return sumMatrix(this.qty);
  }

  /** No step has finished anything that is still to be taken in: the run goes without it. */
  get isLeftOut() {
    return !!this.record.value && !sumMatrix(this.pending);
  }

  get isTouched() {
    return !isSame(this.qty, this.pending);
  }

  /** It has come, or cannot be had. */
  get isSettled() {
    return !!this.record.value || !!this.record.loading.error;
  }

  remove() {
    this.isGone = true;
  }

  unfold() {
    this.isUnfolded = !this.isUnfolded;
  }

  fillAll() {
    this.qty = { ...this.pending };
  }

  setQty(colorId: number, sizeId: number, qty = 0) {
    const max = this.pending[matrixKey(colorId, sizeId)] ?? 0;
    if (qty > max) Toast.fail(t('productionInbound.summary.qtyRangeFail', { max }));
    setCellQty(this.qty, colorId, sizeId, Math.min(qty, max));
  }

  /** Reads the order anew, and throws when that fails. */
  async readAgain() {
    await this.record.reloadQuietly();
    const { error } = this.record.loading;
    if (error) throw new Error(error);
  }

  /** What others have changed of these goods since the user saw the order; he is told, and knows it from now on. */
  takeChanges(goods: QtyMatrix) {
    const linesOf = (order?: ProductionOrderDetail) => (order ? readyGarments(order, goods) : []);
    const changed = changedLines(linesOf(this.known), linesOf(this.record.value));
    this.known = this.record.value;
    return changed.map(line => ({ ...line, name: `${this.code} ${line.name}` }));
  }

  async takeIn(terms: InboundTerms) {
    const order = this.record.value as ProductionOrderDetail;
    const goods = { ...this.qty };
    this.lost = undefined;
    try {
      await this.inbounds.create(
        inboundOf(terms, { productionOrderId: this.id, items: linesInOrder(order, goods) }),
      );
    } catch (error) {
      if (isUnanswered(error)) this.lost = openGarments(order, goods);
      throw error;
    }
    this.finish();
  }

  private finish() {
    this.isGone = true;
    emitAppEvent(AppEvents.productionOrderTakenIn, this.id);
  }

  /** What the user has entered stays, as far as it is still pending. */
  private follow(order: ProductionOrderDetail) {
    this.known ??= order;
    const pending = pendingQty(order);
    const entered = merge(this.pending, { ...this.qty }, pending);
    const left = Object.entries(entered).map(
      ([cell, qty]) => [cell, Math.min(qty, pending[cell] ?? 0)] as const,
    );
    this.qty = Object.fromEntries(left.filter(([, qty]) => qty > 0));
    this.pending = pending;
    if (this.lost && haveArrived(this.lost, openGarments(order, {}))) this.finish();
  }
}
