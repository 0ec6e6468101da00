import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import type { FabricProcessOrder } from './ProductionOrder';
import { json, type Paging, paged } from './query';
import { type PageData, readPage } from './readPage';
import type { Id } from './records';

type NewFabricProcessOrder = {
  productionOrderId: number;
  processName: string;
  preprocessItemId: number | null;
  factoryId: number;
  totalQty: number;
  orderDate: string;
  unitPrice: number | null;
  planDeliveryDate: string | null;
  remark: string | null;
};

const orders = '/api/v1/fabric-process-orders';

@singleton()
export class FabricProcessOrderApi extends BaseApi {
  createFabricProcessOrder(body: NewFabricProcessOrder) {
    return this.post<FabricProcessOrder>(`${orders}/create`, body, json);
  }

  getFabricProcessOrderDetail(id: Id) {
    return this.get<FabricProcessOrder>(`${orders}/${pathId(id)}`);
  }

  listFabricProcessOrders({
    pageNo = 1,
    pageSize = 20,
    ...filters
  }: Paging & Partial<FabricProcessOrder> = {}) {
    return this.post<PageData<FabricProcessOrder>>(
      `${orders}/list`,
      paged({ pageNo, pageSize, ...filters }),
      json,
    ).then(readPage);
  }

  /** `completedQty` is what came back this time. */
  recordCompletion(id: Id, body: { completedQty: number; remark?: string }) {
    return this.put(`${orders}/${pathId(id)}/record-completion`, body, json);
  }

  completeFabricProcessOrder(id: Id) {
    return this.put(`${orders}/${pathId(id)}/complete`, {}, json);
  }

  cancelFabricProcessOrder(id: Id) {
    return this.put(`${orders}/${pathId(id)}/cancel`, {}, json);
  }
}
