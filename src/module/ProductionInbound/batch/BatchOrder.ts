import { makeAutoObservable, observableRef } from 'mobx';
import type { ProductionInboundApi } from '@/api/ProductionInboundApi';
import type { ProductionOrderDetail } from '@/api/ProductionOrder';
import type { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { t } from '@/app/i18n/i18n';
import { isSame } from '@/app/isSame';
import { haveArrived, type OpenLine } from '@/components/editor/openLines';
import { linesOf } from '@/components/grid/linesOf';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { AppEvents, emitAppEvent } from '@/components/message/AppEvents';
import { Toast } from '@/components/message/Toast';
import {
  matrixKey,
  type QtyMatrix,
  setCellQty,
  sumMatrix,
  withinMatrix,
} from '@/components/values/QtyMatrix';
import { isUnanswered } from '@/services/http';
import { axesOf, linesInOrder, openGarments, pendingQty } from '../garments';
import { type InboundTerms, inboundOf } from '../terms';

/** One production order of a run: all that is pending when the user sees it comes in, unless he enters less. */
export class BatchOrder {
  qty: QtyMatrix = {};
  /** No cell takes more. */
  pending: QtyMatrix = {};
  /** What was pending when the user saw it. He has not counted what gets ready later. */
  private seen: QtyMatrix = {};
  isUnfolded = false;
  /** Not part of the run any more: removed by the user, or taken in. */
  isGone = false;
  readonly record: LoadedRecord<ProductionOrderDetail>;
  /** What was sent without an answer, until the order tells whether it has been taken in. */
  private lost?: OpenLine[] = undefined;

  constructor(
    readonly id: number,
    orders: ProductionOrderApi,
    private readonly inbounds: ProductionInboundApi,
    /** Called when the order shows that it was taken in without an answer. */
    private readonly onFound = () => {},
  ) {
    this.record = new LoadedRecord(() => orders.getProductionOrderDetail(id), {
      failed: t('productionInbound.summary.orderLoadFailed'),
      onLoad: (order, before) => this.follow(order, before),
    });
    makeAutoObservable<BatchOrder, 'seen' | 'lost' | 'inbounds' | 'onFound'>(this, {
      id: false,
      record: false,
      lost: false,
      inbounds: false,
      onFound: false,
      pending: observableRef,
      seen: observableRef,
    });
  }

  get code() {
    return this.record.value?.orderCode || `#${this.id}`;
  }

  get totalQty() {
    return sumMatrix(this.qty);
  }

  /** There is something to take in, also when that got ready only after the user had looked. */
  get canTakeIn() {
    return sumMatrix(this.pending) > 0;
  }

  /** Nothing was there for the user to take in: the run goes without it. */
  get isLeftOut() {
    return !!this.record.value && !this.totalQty && !sumMatrix(this.proposed);
  }

  get isTouched() {
    return !isSame(this.qty, this.proposed);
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
    this.seen = this.pending;
    this.qty = { ...this.pending };
  }

  setQty(colorId: number, sizeId: number, qty = 0) {
    const cell = matrixKey(colorId, sizeId);
    const max = this.pending[cell] ?? 0;
    this.seen = { ...this.seen, [cell]: max };
    if (qty > max) Toast.fail(t('productionInbound.summary.qtyRangeFail', { max }));
    setCellQty(this.qty, colorId, sizeId, Math.min(qty, max));
  }

  /** What others have taken since the user saw it; he is told, and knows it from now on. */
  takeChanges() {
    const { code, seen, pending } = this;
    const lines = linesOf(axesOf(this.record.value), seen, (color, size, before) => ({
      name: `${code} ${color.name} ${size.name}`,
      before,
      now: pending[matrixKey(color.id, size.id)] ?? 0,
    }));
    this.seen = this.proposed;
    return lines.filter(({ before, now }) => now < before);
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

  /** What stands there for as long as the user enters nothing else. */
  private get proposed() {
    return withinMatrix(this.seen, this.pending);
  }

  /** What the user has seen or entered stays, as far as it is still pending. */
  private follow(order: ProductionOrderDetail, before?: ProductionOrderDetail) {
    this.pending = pendingQty(order);
    if (before) this.qty = withinMatrix(this.qty, this.pending);
    else this.fillAll();
    if (!this.lost || !haveArrived(this.lost, openGarments(order, {}))) return;
    this.finish();
    this.onFound();
  }
}
