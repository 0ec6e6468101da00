import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import { ifFilled, json, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';
import type { ColorNames, Id, SizeNames, StyleNames } from './records';

type ProductionInboundStatus = 'VALID' | 'CANCELLED';

/** Finished goods of a production order, taken into a warehouse. */
export type ProductionInbound = StyleNames & {
  id: number;
  ver?: number;
  inboundCode: string;
  status: ProductionInboundStatus;
  productionOrderId: number;
  productionOrderCode?: string;
  warehouseId: number;
  warehouseName?: string;
  inboundDate: string;
  createdDate?: string;
  inboundUserId: number;
  inboundUserName?: string;
  remark?: string;
  voidReason?: string;
  /** Only with one inbound by itself. */
  items?: (ColorNames & SizeNames & { id: number; inboundQty: number })[];
  totalQty?: number;
};

type ProductionInboundQuery = Paging & {
  keyword?: string;
  status?: ProductionInboundStatus;
  productionOrderId?: Id;
  startDate?: string;
  endDate?: string;
};

export type NewProductionInbound = {
  productionOrderId: number;
  warehouseId: number;
  inboundDate: string;
  inboundUserId: number;
  remark?: string;
  items: { colorId: number; sizeId: number; inboundQty: number }[];
};

@singleton()
export class ProductionInboundApi extends BaseApi {
  queryPage(query: ProductionInboundQuery) {
    return this.post<PageData<ProductionInbound>>(
      'api/v1/production/inbounds/list',
      {
        ...ifFilled(query, 'keyword', 'status', 'productionOrderId', 'startDate', 'endDate'),
        ...pageOf(query),
      },
      json,
    ).then(readPage);
  }

  getById(id: Id) {
    return this.get<ProductionInbound>(`api/v1/production/inbounds/${pathId(id)}`);
  }

  create(body: NewProductionInbound) {
    return this.post<ProductionInbound>('/api/v1/production/inbounds/create', body, json);
  }

  voidInbound(id: Id, body: { reason: string; ver?: number }) {
    return this.put(`/api/v1/production/inbounds/${pathId(id)}/void`, body, json);
  }
}
