import { makeAutoObservable, runInAction } from 'mobx';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { t } from '@/app/i18n/i18n';
import { isSame } from '@/app/isSame';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { type Leavable, Submit } from '@/components/load/submit';
import { type QtyMatrix, setCellQty, sumMatrix } from '@/components/values/QtyMatrix';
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
  draft: ProductionOrderDraft;
  qty: QtyMatrix = {};
  readonly colorSizes = new LoadedRecord(id => this.api.getStyleColorSizes(id), {
    failed: t('productionOrder.create.validation.colorSizeLoadFailed'),
  });
  readonly submit = new Submit();

  constructor(
    private readonly api: ProductionOrderApi,
    private readonly opened: Opened<ParamsOf<'ProductionOrderCreate'>>,
  ) {
    this.draft = newDraft(opened.params);
    makeAutoObservable<ProductionOrderCreateScreenStore, 'api' | 'opened'>(this, {
      api: false,
      opened: false,
      colorSizes: false,
      submit: false,
    });
  }

  get isTouched() {
    return !!this.style || !isSame(this.draft, newDraft(this.opened.params));
  }

  get totalQty() {
    return sumMatrix(this.qty);
  }

  get canGoOn() {
    return !!this.style && !this.colorSizes.loading.kind;
  }

  private get hasCells() {
    const { colors, sizes } = this.colorSizes.value ?? {};
    return !!colors?.length && !!sizes?.length;
  }

  set(changes: Partial<ProductionOrderDraft>) {
    Object.assign(this.draft, changes);
  }

  pickStyle(style: PickedStyle) {
    // It may have been given other colours and sizes since.
    if (style.id === this.style?.id) this.colorSizes.reload();
    this.style = style;
    this.qty = {};
    this.step = 1;
  }

  setQty(colorId: number, sizeId: number, qty: number | undefined) {
    setCellQty(this.qty, colorId, sizeId, qty);
  }

  async goOn() {
    const { style, colorSizes } = this;
    // They could not be had when the style was picked, or somebody has given it some since.
    if (!this.hasCells) await colorSizes.reload();
    if (!colorSizes.value || style !== this.style) return;
    const { planDeliveryDate } = this.draft;
    if (planDeliveryDate && planDeliveryDate < orderDateOf(this.draft))
      return alert(t('productionOrder.create.validation.deliveryBeforeOrder'));
    if (!this.hasCells) return alert(t('productionOrder.create.validation.noColorSize'));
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
      busy: t('common.submitting'),
      success: t('common.createSuccess'),
      seconds: 1,
      failed: t('common.saveFailed'),
      failure: 'message',
      lookAt: ['ProductionOrderList'],
      leave: { navigation, after: 1000 },
    });
  }
}
