import { makeAutoObservable, runInAction } from 'mobx';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { t } from '@/app/i18n/i18n';
import { isSame } from '@/app/isSame';
import { injectable } from '@/app/storeContainer';
import { type QtyMatrix, setCellQty, sumMatrix } from '@/components/QtyMatrix';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { type Leavable, Submit } from '@/components/submit';
import { alert } from '@/platform/alert';
import {
  newDraft,
  orderBody,
  orderDateOf,
  type PickedStyle,
  type ProductionOrderDraft,
  skusOf,
} from './newProductionOrder';

@injectable()
export class ProductionOrderCreateScreenStore {
  step: 1 | 2 = 1;
  style?: PickedStyle = undefined;
  draft = newDraft();
  qty: QtyMatrix = {};
  readonly colorSizes = new LoadedRecord(id => this.api.getStyleColorSizes(id), {
    failed: t('productionOrder.create.validation.colorSizeLoadFailed'),
  });
  readonly submit = new Submit();

  constructor(private readonly api: ProductionOrderApi) {
    makeAutoObservable(this);
  }

  get isTouched() {
    return !!this.style || !isSame(this.draft, newDraft());
  }

  get totalQty() {
    return sumMatrix(this.qty);
  }

  get canGoOn() {
    return !!this.style && !this.colorSizes.loading.kind;
  }

  set(changes: Partial<ProductionOrderDraft>) {
    Object.assign(this.draft, changes);
  }

  pickStyle(style: PickedStyle) {
    // It may have been given other colours and sizes since.
    if (style.id === this.style?.id) this.colorSizes.reload();
    this.style = style;
    this.qty = {};
  }

  setQty(colorId: number, sizeId: number, qty: number | undefined) {
    setCellQty(this.qty, colorId, sizeId, qty);
  }

  async goOn() {
    // The page could not have them when the style was picked.
    if (!this.colorSizes.value) await this.colorSizes.reload();
    if (!this.colorSizes.value) return;
    const { planDeliveryDate } = this.draft;
    const { colors, sizes } = this.colorSizes.value ?? {};
    if (planDeliveryDate && planDeliveryDate < orderDateOf(this.draft))
      return alert(t('productionOrder.create.validation.deliveryBeforeOrder'));
    if (!colors?.length || !sizes?.length) return alert(t('productionOrder.create.validation.noColorSize'));
    runInAction(() => {
      this.step = 2;
    });
  }

  goBack() {
    this.step = 1;
  }

  save(navigation: Leavable) {
    const { style } = this;
    if (!style) return;
    const skus = skusOf(this.colorSizes.value ?? {}, this.qty);
    return this.submit.run(() => this.api.createProductionOrder(orderBody(style.id, this.draft, skus)), {
      success: t('common.createSuccess'),
      seconds: 1,
      failed: t('common.saveFailed'),
      failure: 'message',
      lookAt: ['ProductionOrderList'],
      leave: { navigation, after: 1000 },
    });
  }
}
