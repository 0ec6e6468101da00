import { makeAutoObservable, reaction, runInAction } from 'mobx';
import { InventoryApi } from '@/api/InventoryApi';
import {
  type CountedItem,
  StocktakingApi,
  type StocktakingOrderDetailVO,
  type StocktakingPlanDetailVO,
} from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation, ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { today } from '@/components/date/day';
import { Editor } from '@/components/editor/Editor';
import { textsOf } from '@/components/editor/texts';
import { readFirst } from '@/components/load/readFirst';
import type { MaterialGridPickerResult } from '@/components/material/MaterialGridPickerResult';
import { materialNumber } from '@/components/material/materialKind';
import { movedUp, skuOf, withKeys } from '@/components/material/materialRow';
import { clean, parseNumber } from '@/components/values/number';
import { qtyOf, sumQty } from '@/components/values/quantity';
import { errorText } from '@/services/http';
import { CountedMaterials, type Place } from './CountedMaterials';

/** What the user enters for one colour or size. */
export type Count = { key: string; countQty: number; remark: string };

type Draft = {
  remark: string;
  items: Count[];
  /** Stays once something was changed, also when it was changed back, until the order is read again. */
  isDirty: boolean;
};

type Order = StocktakingOrderDetailVO;

/** The plan that is counted for. */
type Plan = Place & { planId: number };

const linesOf = (order?: Order) => withKeys(order?.items ?? [], skuOf);

@injectable()
export class StocktakingOrderEditStore {
  readonly editor: Editor<Draft, Order, Order> = new Editor<Draft, Order, Order>({
    start: () => ({ remark: '', items: [], isDirty: false }),
    read: id => this.read(id),
    recognize: (draft, order) => ({ ...draft, items: movedUp(draft.items, linesOf(order)) }),
    draftOf: order => ({
      remark: order.remark ?? '',
      items: linesOf(order).map(({ key, countQty, remark }) => ({
        key,
        countQty: qtyOf(countQty),
        remark: remark ?? '',
      })),
      isDirty: this.editor.draft.isDirty,
    }),
    check: ({ items }) => {
      if (items.length === 0) return { items: t('stocktaking.order.validation.itemsRequired') };
      if (items.some(({ countQty }) => countQty < 0))
        return { items: t('stocktaking.order.validation.countQtyInvalid') };
    },
    send: (draft, order) => this.send(draft, order),
  });
  /** What the lines are about. */
  readonly materials: CountedMaterials;
  /** The line that the user is led to after he has picked it. */
  called?: { key: string } = undefined;
  /** Has been read for what the order lacks. */
  private plan?: StocktakingPlanDetailVO = undefined;

  constructor(
    private readonly api: StocktakingApi,
    inventoryApi: InventoryApi,
    private readonly opened: Opened<ParamsOf<'StocktakingOrderEdit'>>,
  ) {
    this.materials = new CountedMaterials(inventoryApi);
    makeAutoObservable<this, 'api' | 'opened'>(this, {
      editor: false,
      materials: false,
      api: false,
      opened: false,
    });
    reaction(
      () => this.editor.isTouched,
      isTouched => isTouched && this.editor.set({ isDirty: true }),
    );
  }

  /** Why there is nothing to fill in. */
  get missing() {
    const { mode, orderId } = this.opened.params;
    if (mode === 'edit') return orderId ? '' : '缺少盘点单 ID';
    return this.newPlan ? '' : '缺少计划参数';
  }

  /** What is counted, and where. */
  get place() {
    const { materialType, warehouseId } = this.editor.saved ?? this.opened.params;
    return {
      materialType: materialType ?? this.plan?.materialType,
      warehouseId: warehouseId ?? this.plan?.warehouseId,
    };
  }

  /** Goes on once the place is known. Some servers leave it out of an order, and tell it with its plan. */
  findPlace(go: () => void) {
    const { materialType, warehouseId } = this.place;
    const planId = this.editor.saved?.planId;
    if (!planId || (materialType && warehouseId)) return go();
    return readFirst(
      () => this.api.getPlanDetail(planId),
      plan => {
        runInAction(() => {
          this.plan = plan;
        });
        go();
      },
    );
  }

  get items() {
    return this.editor.draft.items;
  }

  get totalQty() {
    return sumQty(this.items, ({ countQty }) => countQty);
  }

  /** Missing while a book quantity is. */
  get totalDiffQty() {
    const differences = this.items.map(item => this.differenceOf(item));
    return differences.includes(undefined) ? undefined : sumQty(differences, difference => difference);
  }

  differenceOf(item: Count) {
    const { bookQty } = this.materials.of(item);
    return bookQty === undefined ? undefined : clean(item.countQty - bookQty);
  }

  setCount(item: Count, countQty: number) {
    item.countQty = countQty;
  }

  setRemark(item: Count, remark: string) {
    item.remark = remark;
  }

  remove(item: Count) {
    this.editor.set({ items: this.items.filter(({ key }) => key !== item.key) });
  }

  /**
   * Takes what was counted of the chosen materials, and leads to the first of them. A colour that has a line is added
   * to it.
   */
  take({ kind, items }: MaterialGridPickerResult) {
    this.called = undefined;
    for (const item of items) {
      const { skuId, quantity } = item.sku;
      const countQty = parseNumber(quantity) ?? -1;
      if (!skuId || countQty < 0) continue;
      const counted = this.items.findLast(line => skuOf(this.materials.of(line)) === String(skuId));
      const key = counted?.key ?? this.materials.pick(item, materialNumber(kind));
      if (counted) counted.countQty = clean(counted.countQty + countQty);
      else this.items.push({ key, countQty, remark: '' });
      this.called ??= { key };
    }
    // Saving asks again for what is not known by then.
    this.materials.readBooks(this.items, this.place as Place).catch(() => {});
  }

  save(navigation: Navigation) {
    const { saved } = this.editor;
    return this.editor.save({
      success: t('common.saveSuccess'),
      seconds: 1.2,
      failed: t('common.saveFailed'),
      // A change cannot be made twice: it carries the version of the order.
      lookAt: saved ? undefined : ['StocktakingPlanDetail', { id: this.newPlan?.planId as number }],
      leave: {
        navigation,
        to: order => {
          const id = order?.id ?? saved?.id;
          if (id) navigation.replace('StocktakingOrderDetail', { id });
          else navigation.goBack();
        },
      },
    });
  }

  /** The plan of a new order. */
  private get newPlan(): Plan | undefined {
    const { planId, materialType, warehouseId } = this.opened.params;
    return planId && materialType && warehouseId ? { planId, materialType, warehouseId } : undefined;
  }

  private async read(id: number) {
    const order = await this.api.getOrderDetail(id, '加载盘点单失败');
    this.materials.follow(linesOf(order).map(item => ({ ...item, bookQty: qtyOf(item.bookQty) })));
    return order;
  }

  private async send(draft: Draft, order?: Order) {
    try {
      await this.materials.readBooks(draft.items, this.place as Place);
    } catch (error) {
      // Nothing has been sent yet: that there was no answer leaves no doubt.
      throw new Error(errorText(error, t('common.loadFailed')));
    }
    const saved = new Map(linesOf(order).map(item => [item.key, item]));
    const items = draft.items.map((item): CountedItem => {
      const { materialSkuId, materialId, materialType, bookQty } = this.materials.of(item);
      const own = saved.get(item.key);
      return {
        ...(own && { detailId: own.id }),
        materialSkuId,
        materialId,
        materialType,
        bookQty: qtyOf(bookQty),
        countQty: item.countQty,
        ...((item.remark || own?.remark) && { remark: item.remark }),
      };
    });
    const texts = textsOf(draft, order, 'remark');
    if (order) {
      const { id, ver, bizDate } = order;
      return this.api.updateOrder(id, { ver, bizDate: bizDate || today(), ...texts, items });
    }
    return this.api.createOrder({
      planId: this.newPlan?.planId as number,
      bizDate: today(),
      ...texts,
      items,
    });
  }
}
