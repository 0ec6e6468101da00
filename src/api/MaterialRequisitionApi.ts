import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import { json, pageOf } from './query';
import { type PageData, readPage } from './readPage';
import type { Id, MaterialType, SkuNames, StyleNames } from './records';

export type RequisitionStatus = 'ACTIVE' | 'CANCELLED';

/** Material issued from a warehouse to the factory of a production order. */
export type MaterialRequisition = StyleNames & {
  id: number;
  ver: number;
  orderCode: string;
  status: RequisitionStatus;
  statusName?: string;
  /** Fabric, unless given. */
  materialType?: MaterialType;
  /** A day, on some with a time. */
  requisitionDate: string;
  productionOrderId: number;
  productionOrderCode?: string;
  factoryId: number;
  factoryName?: string;
  warehouseId: number;
  warehouseName?: string;
  remark?: string;
  items?: (SkuNames & { id: number; materialSkuId: number; quantity: number })[];
  totalQty?: number;
};

/** A proposed line. Its quantity is 0 when the need is covered, and absent without a need. */
export type RequisitionPreviewRow = SkuNames & { materialSkuId: number; quantity?: number };

export type RequisitionFilter = {
  requisitionDateStart?: string;
  requisitionDateEnd?: string;
  materialType?: MaterialType;
  status?: RequisitionStatus;
  orderCodeLike?: string;
  productionOrderCodeLike?: string;
  styleCodeLike?: string;
  remarkLike?: string;
};

type RequisitionForm = {
  factoryId: number;
  warehouseId: number;
  requisitionDate: string;
  remark?: string;
  items: { materialSkuId: number; materialId: number; quantity: number }[];
};

const requisitions = '/api/v1/material-requisition';

@singleton()
export class MaterialRequisitionApi extends BaseApi {
  queryByOrder(orderId: Id, type: MaterialType, pageNo = 1, pageSize = 20) {
    return this.post<PageData<MaterialRequisition>>(
      `${requisitions}/list-by-order`,
      { orderId, type, ...pageOf({ pageNo, pageSize }) },
      json,
    ).then(readPage);
  }

  queryByBatch(body: RequisitionFilter, pageNo = 1, pageSize = 20) {
    return this.post<PageData<MaterialRequisition>>(
      `${requisitions}/list-by-batch`,
      { ...body, ...pageOf({ pageNo, pageSize }) },
      json,
    ).then(readPage);
  }

  preview(productionOrderId: Id, type: MaterialType) {
    return this.get<RequisitionPreviewRow[]>(
      `${requisitions}/preview/${pathId(productionOrderId)}`,
      { type },
      { needsData: true },
    );
  }

  create(body: RequisitionForm & { productionOrderId: number; materialType: MaterialType }) {
    return this.post<MaterialRequisition>(`${requisitions}/create`, body, json);
  }

  update(id: Id, body: RequisitionForm & { ver?: number }) {
    return this.put<MaterialRequisition>(`${requisitions}/update/${pathId(id)}`, body, json);
  }

  cancel(id: Id) {
    return this.post(`${requisitions}/cancel/${pathId(id)}`, {}, json);
  }

  getById(id: Id) {
    return this.get<MaterialRequisition>(`${requisitions}/${pathId(id)}`);
  }
}
