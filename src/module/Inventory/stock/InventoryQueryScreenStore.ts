/*
 * Holds the selected kind of stock and one tab per kind, each with its own way to ask the server.
 * Fabric and accessories share an endpoint and differ by `warehouseType`; finished goods use
 * another. The query functions rename the list's `keyword` to the field that their endpoint takes.
 */
import { makeAutoObservable } from 'mobx';
import { InventoryApi } from '@/api/InventoryApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { type StockKind, StockTab } from './StockTab';

@injectable()
export class InventoryQueryScreenStore {
  selected: StockKind = 'finished';
  /**
   * The functions read `this.api` only when a page is fetched, which lets them stand in a field
   * initializer.
   */
  readonly tabs = {
    finished: new StockTab('finished', t('terms.itemsUnit'), ({ keyword, ...query }) =>
      this.api.queryStyleStockPage({ ...query, styleKeyword: keyword }),
    ),
    fabric: new StockTab('fabric', t('inventoryQuery.unit.meter'), ({ keyword, ...query }) =>
      this.api.queryInventoryStockPage({ ...query, warehouseType: 'FABRIC', materialKeyword: keyword }),
    ),
    accessory: new StockTab('accessory', '', ({ keyword, ...query }) =>
      this.api.queryInventoryStockPage({ ...query, warehouseType: 'ACCESSORY', materialKeyword: keyword }),
    ),
  };

  constructor(private readonly api: InventoryApi) {
    // `tabs` is never reassigned, and each tab makes itself observable.
    makeAutoObservable(this, { tabs: false });
  }

  select(kind: StockKind) {
    this.selected = kind;
  }
}
