import { makeAutoObservable, toJS } from 'mobx';
import type { ProductCenterApi } from '@/api/ProductCenterApi';
import type { MaterialType } from '@/api/records';
import { isSame } from '@/app/isSame';
import { LocalSearch } from '@/components/list/LocalSearch';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import type { MaterialGridPickerResult } from '@/components/material/MaterialGridPickerResult';
import { skuText } from '@/components/material/materialKind';
import type { MaterialRow } from '@/components/material/materialRow';
import { numberText, parseNumber } from '@/components/values/number';

type Chosen = MaterialGridPickerResult['items'][number];
export type GridMaterial = Chosen['material'];
export type MaterialSkuInputRow = Chosen['sku'];

export type MaterialSkuInputOptions = {
  kind: MaterialType;
  material: GridMaterial;
  /** What was handed back for this material the last time. */
  initialRows?: readonly MaterialSkuInputRow[];
  /** Takes quantities as they are counted in a warehouse, not as they are bought. */
  isCount?: boolean;
  onConfirm: (rows: MaterialSkuInputRow[]) => void;
};

type Row = MaterialSkuInputRow & MaterialRow;

/** What is entered for the colours and sizes of one material. */
export class SkuInput {
  rows: Row[] = [];
  readonly search = new LocalSearch();
  readonly skus = new LoadedRecord(() => this.readSkus(), {
    failed: '加载色号失败',
    onLoad: skus => this.fill(skus),
  });

  constructor(
    private readonly api: ProductCenterApi,
    readonly options: MaterialSkuInputOptions,
  ) {
    makeAutoObservable<SkuInput, 'api'>(this, { api: false, options: false, skus: false, search: false });
  }

  get isReady() {
    return this.skus.value !== undefined;
  }

  get shownRows() {
    return this.rows.filter(row => this.search.finds(row.colorCode, skuText(row)));
  }

  /** What is handed back: rows with a quantity, those out of sight included. An empty shelf is a count, too. */
  get chosen(): MaterialSkuInputRow[] {
    const { isCount } = this.options;
    return this.rows
      .filter(({ quantity }) => {
        const number = parseNumber(quantity) ?? -1;
        return isCount ? number >= 0 : number > 0;
      })
      .map(({ rowKey, materialId, unitName, ...sku }) => toJS(sku));
  }

  /** Closing now would lose something. */
  get isTouched() {
    return this.isReady && !isSame(this.chosen, this.options.initialRows ?? []);
  }

  private async readSkus(): Promise<Omit<MaterialSkuInputRow, 'quantity'>[]> {
    const { kind, material } = this.options;
    if (kind === 'FABRIC') {
      const { skus } = await this.api.getFabricById(material.id);
      return (skus ?? []).map(sku => ({
        skuId: sku.id,
        colorCode: sku.colorCode,
        colorName: sku.colorName || sku.colorCode,
        colorHex: sku.colorHex,
        unitPrice: numberText(sku.price),
      }));
    }
    const { skus } = await this.api.getAccessoryById(material.id);
    return (skus ?? []).map(sku => ({
      skuId: sku.id,
      colorName: sku.color,
      specification: sku.spec,
      unitPrice: numberText(sku.price),
    }));
  }

  private fill(skus: Omit<MaterialSkuInputRow, 'quantity'>[]) {
    const { material, initialRows = [], isCount } = this.options;
    const entered = new Map((this.rows.length ? this.rows : initialRows).map(row => [row.skuId, row]));
    this.rows = skus.map(sku => {
      const { quantity = '', unitPrice = sku.unitPrice } = entered.get(sku.skuId) ?? {};
      return {
        ...sku,
        displayName: skuText(sku) || `SKU-${sku.skuId}`,
        quantity,
        unitPrice,
        rowKey: String(sku.skuId),
        materialId: material.id,
        unitName: isCount ? material.usageUnitName : material.purchaseUnitName,
      };
    });
  }
}
