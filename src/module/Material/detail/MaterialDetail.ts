import { makeAutoObservable } from 'mobx';
import type { PurchaseOrderApi } from '@/api/PurchaseOrderApi';
import { type PageData, readAllPages, readPage } from '@/api/readPage';
import type { MaterialType } from '@/api/records';
import type { RelatedStyle } from '@/api/Style';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { type PurchaseRecord, purchaseRecords } from './purchaseRecords';

type UseTab = 'color' | 'style' | 'purchase';

const shown = { busy: 'spinner', failure: 'text' } as const;

type Options<Material> = {
  type: MaterialType;
  read: (id: number) => Promise<Material>;
  readStyles: (id: number) => Promise<PageData<RelatedStyle>>;
  purchases: PurchaseOrderApi;
  /** Tells that the page was opened for no material. */
  missingId: string;
};

/** A fabric or an accessory; under it stand the styles that are made of it, and when it was bought. */
export class MaterialDetail<Material extends { code: string }> {
  tab: UseTab = 'color';
  readonly material: LoadedRecord<Material>;
  readonly styles: LoadedRecord<RelatedStyle[]>;
  readonly purchases: LoadedRecord<PurchaseRecord[]>;

  constructor({ type, read, readStyles, purchases, missingId }: Options<Material>) {
    this.material = new LoadedRecord(read, { ...shown, missingId });
    this.styles = new LoadedRecord(async id => readPage(await readStyles(id)).rows, {
      ...shown,
      failed: '加载关联款号失败',
    });
    this.purchases = new LoadedRecord(
      async () => {
        const code = this.material.value?.code;
        if (!code) return [];
        const query = { materialType: type, materialKeyword: code, orderBy: 'biz_date DESC' };
        return purchaseRecords(
          await readAllPages(page => purchases.queryItemPage({ ...page, ...query }), 100),
          code,
        );
      },
      { ...shown, failed: '加载采购记录失败' },
    );
    makeAutoObservable(this, { material: false, styles: false, purchases: false });
  }

  select(tab: UseTab) {
    this.tab = tab;
  }
}
