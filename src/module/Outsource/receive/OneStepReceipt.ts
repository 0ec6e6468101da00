import { makeAutoObservable } from 'mobx';
import type { OutsourceApi } from '@/api/OutsourceApi';
import type { LatestOutsourcePricing, OutsourceDefaultQty, OutsourceOrder } from '@/api/OutsourceOrder';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import type { UserStore } from '@/app/UserStore';
import { Editor } from '@/components/editor/Editor';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { sumMatrix } from '@/components/values/QtyMatrix';
import { priceText } from '../price';
import { openCells, skuQty } from '../skuCells';
import { checkOneStep, type OneStepDraft, oneStepBody, plannedQty } from './oneStepDraft';
import { noReceipt } from './receiptDraft';

export type Process = { productionOrderId?: number; processId?: number };

/** Without a latest order when the factory never did the process. */
type Pricing = { latest?: LatestOutsourcePricing | null };

/** The orders of a process, and what of each colour and size has not gone out with any of them. */
type Progress = { orders: readonly OutsourceOrder[]; lines: readonly OutsourceDefaultQty[] };

/** An order that was voided is none. */
export const hasOrder = (orders: readonly OutsourceOrder[]) =>
  orders.some(({ status }) => status !== 'CANCELLED');

/** Goods of a process that nobody wrote an outsource order for: the order is made together with its receipt. */
export class OneStepReceipt {
  readonly editor: Editor<OneStepDraft, Progress>;
  /** The factory's last price for the process, if it ever did it. */
  readonly pricing: LoadedRecord<Pricing>;

  constructor(api: OutsourceApi, { staff }: UserStore, { productionOrderId = 0, processId = 0 }: Process) {
    const blank = (): OneStepDraft => ({
      ...noReceipt(),
      ...(staff && { receiverId: staff.id, receiverName: staff.name }),
      factoryName: '',
    });
    this.editor = new Editor<OneStepDraft, Progress>({
      start: blank,
      read: async () => {
        // Opened for no production order it has no orders.
        if (!productionOrderId) return { orders: [], lines: [] };
        const page = { pageNo: 1, pageSize: 100 };
        const { rows: orders } = await api.listOutsourceOrders({ productionOrderId, processId, ...page });
        // With an order there is nothing to do here, unless it is the one that was just made here.
        if (hasOrder(orders) && !this.lines.length) return { orders, lines: [] };
        const { rows: lines } = await api.getOutsourceDefaultQty(productionOrderId, processId);
        return { orders, lines };
      },
      draftOf: ({ lines }) => ({ ...blank(), qty: skuQty(lines, plannedQty) }),
      // The order takes all that is open of a colour and size, however much of it comes in.
      openLines: ({ qty }, { lines }) =>
        openCells(lines, qty, plannedQty).map(line => ({ ...line, entered: line.entered && line.open })),
      check: draft =>
        hasOrder(this.orders)
          ? t('outsourceOrder.oneStepReceive.orderMeanwhile')
          : checkOneStep(draft, this.lines),
      send: draft =>
        api.recoverWithCreateOutsourceOrder({
          productionOrderId,
          processId,
          ...oneStepBody(draft, this.lines),
        }),
      failed: t('outsourceOrder.receive.loadOrdersFailed'),
    });
    this.pricing = new LoadedRecord<Pricing>(
      async factoryId => ({ latest: await api.getLatestOutsourcePricing(processId, factoryId) }),
      { onLoad: ({ latest }) => this.propose(latest?.unitPrice) },
    );
    makeAutoObservable(this, { editor: false, pricing: false });
  }

  get orders() {
    return this.editor.saved?.orders ?? [];
  }

  get lines() {
    return this.editor.saved?.lines ?? [];
  }

  get planned() {
    return skuQty(this.lines, plannedQty);
  }

  get totalQty() {
    return sumMatrix(this.editor.draft.qty);
  }

  /** Not before the factory's price is known, or known to be out of reach. */
  get canSave() {
    const { value, loading } = this.pricing;
    return (
      !!this.editor.draft.factoryId && this.totalQty > 0 && !loading.kind && (!!value || !!loading.error)
    );
  }

  /** A price that was agreed with another factory goes. */
  chooseFactory(factoryId: number, factoryName: string) {
    if (factoryId !== this.editor.draft.factoryId) this.editor.set({ factoryId, factoryName, unitPrice: '' });
  }

  save(navigation: Navigation) {
    return this.editor.save({
      ask: {
        title: t('outsourceOrder.oneStepReceive.confirmTitle'),
        message: t('outsourceOrder.oneStepReceive.confirmMsg'),
        confirm: t('outsourceOrder.oneStepReceive.confirmOk'),
      },
      busy: t('common.submitting'),
      success: t('outsourceOrder.oneStepReceive.submitSuccess'),
      seconds: 1.5,
      failed: t('outsourceOrder.oneStepReceive.submitFailed'),
      failure: 'toast',
      lookAt: ['OutsourceOrderList', { initialStatusList: ['OUTSOURCED', 'PARTIAL_COMPLETED', 'COMPLETED'] }],
      leave: { navigation },
    });
  }

  private propose(price?: number) {
    // Whoever has typed one since the factory was chosen knows better.
    if (!this.editor.draft.unitPrice) this.editor.set({ unitPrice: priceText(price) });
  }
}
