import { singleton } from '@/app/storeContainer';
import { BaseApi } from '@/services/http';
import { ifFilled, ifSet, json, type OrderBy, type Paging, pageOf } from './query';
import { type Page, type PageData, readPage } from './readPage';
import type { MaterialType, WithPictures } from './records';

/** What one warehouse holds of a material, or of a style in one colour and size (`spec`). */
export type InventoryStock = WithPictures & {
  id: number;
  warehouseId: number;
  warehouseName?: string;
  materialSkuId?: number;
  materialId?: number;
  materialCode: string;
  materialName: string;
  colorCode?: string;
  colorName?: string;
  colorHex?: string;
  spec?: string;
  unitName?: string;
  quantity: number | null;
};

/** Covers the whole query: quantities by unit, and the number of groups under "__groupCount". */
type WithSum = { sum?: { [unit: string]: number } };
export type StockPage = Page<InventoryStock> & WithSum;
type StockReply = PageData<InventoryStock> & WithSum;

const readStock = (reply: StockReply): StockPage => ({ ...readPage(reply), sum: reply.sum });

export type FinishedWarehouse = { id: number; name: string; delflag?: 0 | 1 };

type StockQuery = Paging & { warehouseId?: number | null; onlyPositiveStock?: boolean; orderBy?: OrderBy };
type StyleStockQuery = StockQuery & { styleKeyword?: string };
type MaterialStockQuery = StockQuery & { warehouseType?: MaterialType; materialKeyword?: string };

@singleton()
export class InventoryApi extends BaseApi {
  queryStyleStockPage(query: StyleStockQuery) {
    return this.post<StockReply>(
      'inventory/style-stocks/list',
      {
        ...ifSet(query, 'warehouseId', 'onlyPositiveStock'),
        ...ifFilled(query, 'styleKeyword', 'orderBy'),
        ...pageOf(query),
      },
      json,
    ).then(readStock);
  }

  queryInventoryStockPage(query: MaterialStockQuery) {
    return this.post<StockReply>(
      'inventory/stocks/list',
      {
        ...ifSet(query, 'warehouseId', 'onlyPositiveStock'),
        ...ifFilled(query, 'warehouseType', 'materialKeyword', 'orderBy'),
        ...pageOf(query),
      },
      json,
    ).then(readStock);
  }

  async queryFinishedWarehousePage(query: Paging & { delflag?: 0 | 1; name?: string }) {
    const page = await this.get<PageData<FinishedWarehouse>>('mdm/inventories', {
      ...ifSet(query, 'delflag'),
      ...ifFilled(query, 'pageNo', 'pageSize', 'name'),
    }).then(readPage);
    // Whoever has chosen one must see that.
    return { ...page, rows: page.rows.map(row => ({ ...row, name: row.name || `#${row.id}` })) };
  }
}
