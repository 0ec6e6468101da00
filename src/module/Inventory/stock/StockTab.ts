/*
 * Keeps the filters of one kind of stock and the paged list fetched with them, and derives cards
 * and totals from what has been loaded. Each fetch reads the filters at that moment through the
 * function given to the list, so a setter only has to store its value and reload.
 */
import { makeAutoObservable } from 'mobx';
import type { InventoryStock, StockPage } from '@/api/InventoryApi';
import { PagedList } from '@/components/list/PagedList';
import type { PageQuery } from '@/components/list/pages';
import { groupKeyOf, groupSkusToCards, totalGroupCount, totalQuantities } from './stockCards';

export type StockKind = 'finished' | 'fabric' | 'accessory';

type StockFilter = { warehouseId?: number; onlyPositiveStock: boolean };

/** The stock of one kind of goods: what is asked for, and the cards that came. */
export class StockTab {
  /**
   * The explicit `undefined` makes the property exist on the instance, without which
   * `makeAutoObservable` might not see it.
   */
  warehouse?: { id: number; name: string } = undefined;
  onlyPositiveStock = false;
  readonly list: PagedList<InventoryStock, StockPage>;

  constructor(
    readonly kind: StockKind,
    /** Stands where the server names none. */
    readonly unit: string,
    fetchPage: (query: PageQuery & StockFilter) => Promise<StockPage>,
  ) {
    // The list gets the same group key by which the cards are formed.
    this.list = new PagedList(page => fetchPage({ ...page, ...this.filter }), { groupOf: groupKeyOf });
    makeAutoObservable(this, { list: false, kind: false, unit: false });
  }

  get cards() {
    return groupSkusToCards(this.list.rows, this.unit);
  }

  /** Missing until the server has told it. */
  get totals() {
    // The server's sums are read from the first page alone; where it has none, the totals come
    // from the cards loaded so far.
    const { firstPage } = this.list;
    return (
      firstPage && {
        quantities: totalQuantities(this.cards, firstPage.sum),
        cards: totalGroupCount(this.cards, firstPage.sum),
      }
    );
  }

  /**
   * Without an argument the filter is lifted. The field is set before the reload, which would
   * otherwise ask with the former warehouse.
   */
  setWarehouse(warehouse?: { id: number; name: string }) {
    this.warehouse = warehouse;
    this.list.reload();
  }

  setOnlyPositiveStock(onlyPositiveStock: boolean) {
    this.onlyPositiveStock = onlyPositiveStock;
    this.list.reload();
  }

  private get filter(): StockFilter {
    return { warehouseId: this.warehouse?.id, onlyPositiveStock: this.onlyPositiveStock };
  }
}
