import { makeAutoObservable, observable, runInAction } from 'mobx';
import type { InventoryApi } from '@/api/InventoryApi';
import { readAllPages } from '@/api/readPage';
import type { MaterialNumber } from '@/api/records';
import type { CountedItem } from '@/api/StocktakingApi';
import type { MaterialGridPickerResult } from '@/components/material/MaterialGridPickerResult';
import { type MaterialNames, materialTypeOf } from '@/components/material/materialKind';
import { skuOf } from '@/components/material/materialRow';
import { qtyOf } from '@/components/values/quantity';

/** A colour or size that is counted; the book quantity is missing until the stock has been read. */
type CountedMaterial = MaterialNames &
  Pick<CountedItem, 'materialSkuId' | 'materialId' | 'materialType'> & { bookQty?: number };

/** What is counted, and where. */
export type Place = { warehouseId: number; materialType: MaterialNumber };
type Line = { key: string };
type Picked = MaterialGridPickerResult['items'][number];

/** What the lines of a count are about: their names, and what the books say. */
export class CountedMaterials {
  private readonly held = observable.map<string, CountedMaterial>();
  /** The keys of those that were picked here, whose book quantity is that of today. */
  private readonly picked = new Set<string>();
  /** What is being read, by the code of its material. */
  private readonly readings = new Map<string, Promise<void>>();

  constructor(private readonly api: InventoryApi) {
    makeAutoObservable<this, 'api' | 'picked' | 'readings'>(this, {
      api: false,
      picked: false,
      readings: false,
    });
  }

  of({ key }: Line) {
    return this.held.get(key) as CountedMaterial;
  }

  /** Takes them from the order. What others have removed from it may still be in the form. */
  follow(saved: readonly (Line & CountedMaterial)[]) {
    for (const { key, ...material } of saved) if (!this.picked.has(key)) this.held.set(key, material);
  }

  /** Takes one that has no line yet, and gives the key for it. */
  pick({ material, sku }: Picked, materialType: MaterialNumber) {
    const { skuId, colorCode, colorName, colorHex, specification: spec, displayName } = sku;
    const key = `${skuId}-0`;
    this.picked.add(key);
    this.held.set(key, {
      materialSkuId: skuId,
      materialId: material.id,
      materialType,
      materialCode: material.code,
      materialName: material.name,
      colorCode,
      colorName,
      colorHex,
      spec,
      displayName,
    });
    return key;
  }

  /** Completes once it is known of these lines what the books say. Whoever asks meanwhile waits for the same reply. */
  async readBooks(lines: readonly Line[], place: Place) {
    const unknown = lines.map(line => this.of(line)).filter(({ bookQty }) => bookQty === undefined);
    const codes = new Set(unknown.map(({ materialCode }) => materialCode ?? ''));
    await Promise.all([...codes].map(code => this.readings.get(code) ?? this.read(code, place)));
  }

  private read(code: string, place: Place) {
    const reading = this.readStock(code, place).finally(() => this.readings.delete(code));
    this.readings.set(code, reading);
    return reading;
  }

  /** Reads the stock of one material: that of a warehouse can be too much for a slow line. */
  private async readStock(code: string, { warehouseId, materialType }: Place) {
    const query = { warehouseId, warehouseType: materialTypeOf(materialType), materialKeyword: code };
    const stock = await readAllPages(page => this.api.queryInventoryStockPage({ ...query, ...page }), 500);
    const books = new Map(stock.map(row => [skuOf(row), qtyOf(row.quantity)]));
    runInAction(() => {
      for (const material of this.held.values()) {
        // What has no row in the stock is not there.
        if ((material.materialCode ?? '') === code) material.bookQty ??= books.get(skuOf(material)) ?? 0;
      }
    });
  }
}
