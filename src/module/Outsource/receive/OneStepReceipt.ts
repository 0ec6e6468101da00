import { makeAutoObservable } from 'mobx';
import type { OutsourceApi } from '@/api/OutsourceApi';
import type { LatestOutsourcePricing, OutsourceDefaultQty } from '@/api/OutsourceOrder';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import type { UserStore } from '@/app/UserStore';
import { Editor } from '@/components/editor/Editor';
import { sumMatrix } from '@/components/QtyMatrix';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { priceText } from '../price';
import { openCells, skuQty } from '../skuCells';
import { checkOneStep, named, type OneStepDraft, oneStepBody, plannedQty } from './oneStepDraft';
import { noReceipt } from './receiptDraft';

export type Process = { productionOrderId: number; processId: number };

/** Without a latest order when the factory never did the process. */
type Pricing = { latest?: LatestOutsourcePricing | null };

/** Goods of a process that nobody wrote an outsource order for: the order is made together with its receipt. */
export class OneStepReceipt {
  readonly editor: Editor<OneStepDraft, readonly OutsourceDefaultQty[]>;
  /** The factory's last price for the process, if it ever did it. */
  readonly pricing: LoadedRecord<Pricing>;

  constructor(api: OutsourceApi, { user }: UserStore, processOf: () => Process) {
    const staffId = Number(user?.staffId);
    const blank = (): OneStepDraft => ({
      ...noReceipt(),
      ...(staffId > 0 && { receiverId: staffId, receiverName: user?.userName || user?.loginName || '' }),
      factoryName: '',
    });
    this.editor = new Editor<OneStepDraft, readonly OutsourceDefaultQty[]>({
      start: blank,
      read: async () => {
        const { productionOrderId, processId } = processOf();
        return (await api.getOutsourceDefaultQty(productionOrderId, processId)).rows.map(named);
      },
      draftOf: lines => ({ ...blank(), qty: skuQty(lines, plannedQty) }),
      openLines: ({ qty }, lines) => openCells(lines, qty),
      check: draft => checkOneStep(draft, this.lines),
      send: draft =>
        api.recoverWithCreateOutsourceOrder({ ...processOf(), ...oneStepBody(draft, this.lines) }),
      failed: t('outsourceOrder.oneStepReceive.loadDefaultQtyFailed'),
    });
    this.pricing = new LoadedRecord<Pricing>(
      async factoryId => ({ latest: await api.getLatestOutsourcePricing(processOf().processId, factoryId) }),
      { onLoad: ({ latest }) => this.propose(latest?.unitPrice) },
    );
    makeAutoObservable(this, { editor: false, pricing: false });
  }

  get lines(): readonly OutsourceDefaultQty[] {
    return this.editor.record.value ?? [];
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
