import { makeAutoObservable } from 'mobx';
import type { PurchaseOrderApi } from '@/api/PurchaseOrderApi';
import { type PageData, readAllPages, readPage } from '@/api/readPage';
import type { MaterialType } from '@/api/records';
import type { RelatedStyle } from '@/api/Style';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { type PurchaseRecord, purchaseRecords } from './purchaseRecords';

export type UseTab = 'color' | 'style' | 'purchase';

const shown = { busy: 'spinner', failure: 'text' } as const;

type Options = {
  type: MaterialType;
  /** The code of the material, once it has been read. */
  codeOf: () => string | undefined;
  api: PurchaseOrderApi;
  askStyles: (id: number) => Promise<PageData<RelatedStyle>>;
};

/** The tabs under a material: what is bought of it, for which styles, and when it was. */
export class MaterialUses {
  tab: UseTab = 'color';
  readonly styles: LoadedRecord<RelatedStyle[]>;
  readonly purchases: LoadedRecord<PurchaseRecord[]>;

  constructor({ type, codeOf, api, askStyles }: Options) {
    this.styles = new LoadedRecord(async id => readPage(await askStyles(id)).rows, {
      ...shown,
      failed: '加载关联款号失败',
    });
    this.purchases = new LoadedRecord(
      async () => {
        const code = codeOf();
        if (!code) return [];
        const lines = await readAllPages(
          page =>
            api.queryItemPage({
              ...page,
              materialType: type,
              materialKeyword: code,
              orderBy: 'biz_date DESC',
            }),
          100,
        );
        return purchaseRecords(lines, code);
      },
      { ...shown, failed: '加载采购记录失败' },
    );
    makeAutoObservable(this, { styles: false, purchases: false });
  }

  select(tab: UseTab) {
    this.tab = tab;
  }
}
