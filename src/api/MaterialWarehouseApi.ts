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

/** Some have no name: they are known by their code. */
const named = (warehouse: MaterialWarehouse) => ({
  ...warehouse,
  name: warehouse.name || warehouse.code || `#${warehouse.id}`,
});

type MaterialWarehouseQuery = Paging & {
  type?: MaterialWarehouse['type'] | null;
  flag?: MaterialWarehouse['flag'] | null;
  keyword?: string;
  factoryId?: number | null;
};

@singleton()
export class MaterialWarehouseApi extends BaseApi {
  async queryPage(query: MaterialWarehouseQuery) {
    const page = await this.post<PageData<MaterialWarehouse>>(
      '/inventory/warehouses/list',
      { ...ifSet(query, 'type', 'flag', 'factoryId'), ...ifFilled(query, 'keyword'), ...pageOf(query) },
      json,
    ).then(readPage);
    return { ...page, rows: page.rows.map(named) };
  }
}
