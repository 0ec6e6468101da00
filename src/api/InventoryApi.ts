import { singleton } from '@/app/storeContainer';
import { BaseApi } from '@/services/http';
import { ifFilled, ifSet, json, type OrderBy, type Paging, pageOf } from './query';
import type { PageData } from './readPage';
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

/** `sum` covers the whole query: quantities by unit, and the number of groups under "__groupCount". */
export type StockPage = PageData<InventoryStock> & { sum?: { [unit: string]: number } };

export type FinishedWarehouse = { id: number; name: string; delflag?: 0 | 1 };

type StockQuery = Paging & { warehouseId?: number | null; onlyPositiveStock?: boolean; orderBy?: OrderBy };
export type StyleStockQuery = StockQuery & { styleKeyword?: string };
export type MaterialStockQuery = StockQuery & { warehouseType?: MaterialType; materialKeyword?: string };

@singleton()
export class InventoryApi extends BaseApi {
  queryStyleStockPage(query: StyleStockQuery) {
    return this.post<StockPage>(
      'inventory/style-stocks/list',
      {
        ...ifSet(query, 'warehouseId', 'onlyPositiveStock'),
        ...ifFilled(query, 'styleKeyword', 'orderBy'),
        ...pageOf(query),
      },
      json,
    );
  }

  queryInventoryStockPage(query: MaterialStockQuery) {
    return this.post<StockPage>(
      'inventory/stocks/list',
      {
        ...ifSet(query, 'warehouseId', 'onlyPositiveStock'),
        ...ifFilled(query, 'warehouseType', 'materialKeyword', 'orderBy'),
        ...pageOf(query),
      },
      json,
    );
  }

  queryFinishedWarehousePage(query: Paging & { delflag?: 0 | 1; name?: string }) {
    return this.get<PageData<FinishedWarehouse>>('mdm/inventories', {
      ...ifSet(query, 'delflag'),
      ...ifFilled(query, 'pageNo', 'pageSize', 'name'),
    });
  }
}
