import { makeAutoObservable, observable, reaction, runInAction } from 'mobx';
import { InventoryApi } from '@/api/InventoryApi';
import {
  type CountedItem,
  type MaterialTypeValue,
  StocktakingApi,
  type StocktakingOrderDetailVO,
} from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import type { MaterialGridPickerResult } from '@/components/AppEvents';
import { today } from '@/components/date/day';
import { Editor } from '@/components/editor/Editor';
import { textsOf } from '@/components/editor/texts';
import { type MaterialNames, materialTypeOf } from '@/components/material/materialKind';
import { withKeys } from '@/components/material/materialRow';
import { clean, parseNumber } from '@/components/number';
import { qtyOf, sumQty } from '@/components/quantity';
import { errorText } from '@/services/http';
import { bookQuantities, skuOf } from './bookQuantities';

/** What the user enters for one colour or size. */
export type Count = { key: string; countQty: number; remark: string };

type Draft = {
  remark: string;
  items: Count[];
  /** Stays once something was changed, also when it was changed back. */
  isDirty: boolean;
};

type Order = StocktakingOrderDetailVO;

/** What is counted there; the book quantity is missing until the stock has been read. */
type Line = MaterialNames &
  Pick<CountedItem, 'materialSkuId' | 'materialId' | 'materialType'> & { bookQty?: number };

/** The plan that is counted for. */
type Plan = { planId: number; materialType: MaterialTypeValue; warehouseId: number };

const linesOf = (order?: Order) => withKeys(order?.items ?? [], skuOf);

@injectable()
export class StocktakingOrderEditStore {
  readonly editor = new Editor<Draft, Order, Order>({
    start: () => ({ remark: '', items: [], isDirty: false }),
    read: id => this.read(id),
    draftOf: order => ({
      remark: order.remark ?? '',
      items: linesOf(order).map(({ key, countQty, remark }) => ({
        key,
        countQty: qtyOf(countQty),
        remark: remark ?? '',
      })),
      isDirty: false,
    }),
    check: ({ items }) => {
      if (items.length === 0) return t('stocktaking.order.validation.itemsRequired');
      if (items.some(({ countQty }) => countQty < 0))
        return t('stocktaking.order.validation.countQtyInvalid');
    },
    send: (draft, order) => this.send(draft, order),
    loading: { busy: 'toast', failure: 'leave' },
  });
  /** The plan of a new order. */
  private newPlan?: Plan = undefined;
  private readonly loaded = observable.map<string, Line>();
  private readonly picked = observable.map<string, Line>();
  /** The picker was opened from here, and not from another form below or above. */
  private isPicking = false;

  constructor(
    private readonly api: StocktakingApi,
    private readonly inventoryApi: InventoryApi,
  ) {
    makeAutoObservable<this, 'api' | 'inventoryApi'>(this, {
      editor: false,
      api: false,
      inventoryApi: false,
    });
    reaction(
      () => this.editor.isTouched,
      isTouched => isTouched && this.editor.set({ isDirty: true }),
    );
  }

  get plan(): Pick<Order, 'materialType' | 'warehouseId'> | undefined {
    return this.editor.saved ?? this.newPlan;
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

  /** For the screen, when it opens for a new order. */
  start(plan: Plan) {
    this.newPlan = plan;
  }

  lineOf({ key }: Count) {
    return (this.picked.get(key) ?? this.loaded.get(key)) as Line;
  }

  differenceOf(item: Count) {
    const { bookQty } = this.lineOf(item);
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

  setPicking(isPicking: boolean) {
    this.isPicking = isPicking;
  }

  /** Takes what was counted of the chosen materials; a colour that has a line is added to it. */
  take({ kind, items }: MaterialGridPickerResult) {
    const materialType = this.plan?.materialType;
    if (!this.isPicking || !materialType || materialTypeOf(materialType) !== kind) return;
    for (const { material, sku } of items) {
      const countQty = parseNumber(sku.quantity) ?? -1;
      if (!sku.skuId || countQty < 0) continue;
      const skuId = String(sku.skuId);
      const counted = this.items.findLast(item => skuOf(this.lineOf(item)) === skuId);
      if (counted) {
        counted.countQty = clean(counted.countQty + countQty);
        continue;
      }
      const key = `${skuId}-0`;
      const { colorCode, colorName, colorHex, specification: spec, displayName } = sku;
      this.picked.set(key, {
        materialSkuId: sku.skuId,
        materialId: material.id,
        materialType,
        materialCode: material.code,
        materialName: material.name,
        ...{ colorCode, colorName, colorHex, spec, displayName },
      });
      this.items.push({ key, countQty, remark: '' });
    }
    // Saving asks again for what is not known by then.
    this.readBooks().catch(() => {});
  }

  save(navigation: Navigation) {
    const { saved } = this.editor;
    return this.editor.save({
      success: t('common.saveSuccess'),
      seconds: 1.2,
      failed: t('common.saveFailed'),
      // A change cannot be made twice: it carries the version of the order.
      lookAt: saved ? undefined : ['StocktakingPlanDetail', { id: this.newPlan?.planId as number }],
      leave: { navigation, to: ({ id }) => navigation.replace('StocktakingOrderDetail', { id }) },
    });
  }

  private async read(id: number) {
    const order = await this.api.getOrderDetail(id, '加载盘点单失败');
    // What others have removed may still be in the form.
    runInAction(() => {
      for (const { key, bookQty, ...item } of linesOf(order))
        this.loaded.set(key, { ...item, bookQty: qtyOf(bookQty) });
    });
    return order;
  }

  /** Reads what the books say of the picked lines, as far as that is not known yet. */
  private async readBooks() {
    const lines = this.items.map(item => this.lineOf(item)).filter(({ bookQty }) => bookQty === undefined);
    if (lines.length === 0) return;
    const bookQtyOf = await bookQuantities(this.inventoryApi, this.plan as Plan, lines);
    runInAction(() => {
      for (const line of lines) line.bookQty ??= bookQtyOf(line);
    });
  }

  private async send(draft: Draft, order?: Order) {
    try {
      await this.readBooks();
    } catch (error) {
      // Nothing has been sent yet: that there was no answer leaves no doubt.
      throw new Error(errorText(error, t('common.loadFailed')));
    }
    const saved = new Map(linesOf(order).map(item => [item.key, item]));
    const items = draft.items.map((item): CountedItem => {
      const { materialSkuId, materialId, materialType, bookQty } = this.lineOf(item);
      const own = saved.get(item.key);
      return {
        ...(own && { detailId: own.id }),
        ...{ materialSkuId, materialId, materialType, bookQty: qtyOf(bookQty), countQty: item.countQty },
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
