import { singleton } from '@/app/storeContainer';
import { BaseApi } from '@/services/http';
import { ifFilled, ifSet, json, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';
import type { MaterialNumber } from './records';

export type MaterialWarehouse = {
  id: number;
  code?: string;
  name: string;
  type: MaterialNumber;
  factoryId?: number;
  factoryName?: string;
  /** 1 while enabled. */
  flag: 0 | 1;
};

type MaterialWarehouseQuery = Paging & {
  type?: MaterialWarehouse['type'] | null;
  flag?: MaterialWarehouse['flag'] | null;
  keyword?: string;
  factoryId?: number | null;
};

@singleton()
export class MaterialWarehouseApi extends BaseApi {
  queryPage(query: MaterialWarehouseQuery) {
    return this.post<PageData<MaterialWarehouse>>(
      '/inventory/warehouses/list',
      { ...ifSet(query, 'type', 'flag', 'factoryId'), ...ifFilled(query, 'keyword'), ...pageOf(query) },
      json,
    ).then(readPage);
  }
}
