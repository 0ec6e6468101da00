import { makeAutoObservable } from 'mobx';
import type { PurchaseOrderApi, PurchaseOrderItemRowVO } from '@/api/PurchaseOrderApi';
import type { Page } from '@/api/readPage';
import type { MaterialType } from '@/api/records';
import type { RelatedStyle } from '@/api/Style';
import { PagedList } from '@/components/list/PagedList';
import { LoadedRecord } from '@/components/load/LoadedRecord';

type UseTab = 'color' | 'style' | 'purchase';

type Options<Material> = {
  type: MaterialType;
  read: (id: number) => Promise<Material>;
  readStyles: (id: number) => Promise<Page<RelatedStyle>>;
  purchases: PurchaseOrderApi;
  /** Tells that the page was opened for no material. */
  missingId: string;
};

/** A fabric or an accessory; under it stand the styles that are made of it, and when it was bought. */
export class MaterialDetail<Material extends { code: string }> {
  tab: UseTab = 'color';
  readonly material: LoadedRecord<Material>;
  readonly styles: LoadedRecord<RelatedStyle[]>;
  /** The lines of purchase orders. */
  readonly purchases: PagedList<PurchaseOrderItemRowVO>;

  constructor({ type, read, readStyles, purchases, missingId }: Options<Material>) {
    this.material = new LoadedRecord(read, { missingId });
    this.styles = new LoadedRecord(async id => (await readStyles(id)).rows, {
      failed: '加载关联款号失败',
    });
    this.purchases = new PagedList(
      async page => {
        const materialKeyword = this.material.value?.code;
        if (!materialKeyword) return { rows: [] };
        return purchases.queryItemPage({
          ...page,
          materialType: type,
          materialKeyword,
          orderBy: 'biz_date DESC',
        });
      },
      {
        failed: '加载采购记录失败',
        // The server looks for a part of the code, so the lines of F-11 come with those of F-1.
        keeps: ({ materialCode }) => !materialCode || materialCode === this.material.value?.code,
        groupOf: ({ purchaseOrderId }) => String(purchaseOrderId),
      },
    );
    makeAutoObservable(this, { material: false, styles: false, purchases: false });
  }

  select(tab: UseTab) {
    this.tab = tab;
  }
}
