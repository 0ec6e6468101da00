import { makeAutoObservable, runInAction } from 'mobx';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { t } from '@/app/i18n/i18n';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { Editor } from '@/components/editor/Editor';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import type { Leavable } from '@/components/load/submit';
import { setCellQty, sumMatrix } from '@/components/values/QtyMatrix';
import { alert } from '@/platform/alert';
import {
  newDraft,
  orderBody,
  orderDateOf,
  type PickedStyle,
  type ProductionOrderDraft,
} from './newProductionOrder';

@injectable()
export class ProductionOrderCreateScreenStore {
  step: 1 | 2 = 1;
  readonly editor: Editor<ProductionOrderDraft, unknown>;
  readonly colorSizes = new LoadedRecord(id => this.api.getStyleColorSizes(id), {
    failed: t('productionOrder.create.validation.colorSizeLoadFailed'),
  });

  constructor(
    private readonly api: ProductionOrderApi,
    { params }: Opened<ParamsOf<'ProductionOrderCreate'>>,
  ) {
    this.editor = new Editor<ProductionOrderDraft, unknown>({
      start: () => newDraft(params),
      send: draft => api.createProductionOrder(orderBody(draft, this.colorSizes.value ?? {})),
    });
    makeAutoObservable<ProductionOrderCreateScreenStore, 'api'>(this, {
      api: false,
      editor: false,
      colorSizes: false,
    });
  }

  get totalQty() {
    return sumMatrix(this.editor.draft.qty);
  }

  get canGoOn() {
    return !!this.editor.draft.style && !this.colorSizes.loading.kind;
  }

  private get hasCells() {
    const { colors, sizes } = this.colorSizes.value ?? {};
    return !!colors?.length && !!sizes?.length;
  }

  pickStyle(style: PickedStyle) {
    // It may have been given other colours and sizes since.
    if (style.id === this.editor.draft.style?.id) this.colorSizes.reload();
    this.editor.set({ style, qty: {} });
    this.step = 1;
  }

  setQty(colorId: number, sizeId: number, qty: number | undefined) {
    setCellQty(this.editor.draft.qty, colorId, sizeId, qty);
  }

  async goOn() {
    const { colorSizes } = this;
    const { draft } = this.editor;
    const { style } = draft;
    // They could not be had when the style was picked, or somebody has given it some since.
    if (!this.hasCells) await colorSizes.reload();
    if (!colorSizes.value || style !== draft.style) return;
    if (draft.planDeliveryDate && draft.planDeliveryDate < orderDateOf(draft))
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
    return this.editor.save({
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
