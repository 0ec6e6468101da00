import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import type { PurchaseOrderLine } from './PurchaseOrderApi';
import { ifFilled, json, jsonWithData, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';
import type { Id, MaterialType, SkuNames, WithPictures } from './records';

export type PurchaseInboundStatus = 'DRAFT' | 'RECEIVING' | 'COMPLETED' | 'VOIDED';

/** What a supplier delivered of one purchase order, taken into one warehouse. */
export type PurchaseInboundVO = {
  id: number;
  ver?: number;
  inboundCode: string;
  status: PurchaseInboundStatus;
  statusLabel?: string;
  inboundDate?: string;
  createdDate?: string;
  purchaseOrderId?: number;
  orderCode?: string;
  supplierId?: number;
  supplierName?: string;
  warehouseId?: number;
  warehouseName?: string;
  receiverId?: number;
  receiverName?: string;
  /** The number of the supplier's delivery note. */
  supplierOrderNo?: string;
  remark?: string;
  totalQty?: number;
  /** What has been paid can't be changed. */
  hasPaymentRecord?: boolean;
  /** Only with one inbound by itself. */
  items?: PurchaseInboundItemVO[];
};

/** Quantities and prices are for purchase units. */
export type PurchaseInboundItemVO = Partial<SkuNames> &
  WithPictures & {
    id: number;
    /** The line of the purchase order that has arrived. */
    orderItemId: number;
    skuId?: number;
    /** What was still to come; 0 or none without a plan. */
    planQty?: number;
    quantity: number;
    unitPrice?: number | null;
    amount?: number;
    purchaseUnit?: Id;
    usageUnit?: Id;
    purchaseUnitName?: string;
    /** Usage units in one purchase unit. */
    conversionRate?: number;
    batchNo?: string;
    remark?: string;
  };

export type PurchaseInboundQuery = Paging & {
  keyword?: string;
  status?: PurchaseInboundStatus;
  materialType?: MaterialType;
  purchaseOrderId?: Id;
  warehouseId?: number;
  /** Days, "YYYY-MM-DD". */
  inboundDateStart?: string;
  inboundDateEnd?: string;
};

/** A line as it is sent: the server knows it by the line of the order. */
export type PurchaseInboundSaveItem = PurchaseOrderLine &
  Pick<PurchaseInboundItemVO, 'orderItemId' | 'planQty' | 'batchNo' | 'remark'>;

export type PurchaseInboundSaveBody = Partial<
  Pick<
    PurchaseInboundVO,
    | 'ver'
    | 'purchaseOrderId'
    | 'orderCode'
    | 'supplierId'
    | 'supplierName'
    | 'warehouseId'
    | 'warehouseName'
    | 'inboundDate'
    | 'supplierOrderNo'
    | 'receiverId'
    | 'receiverName'
    | 'remark'
  >
> & {
  items: PurchaseInboundSaveItem[];
  /** For goods that the supplier delivered to a factory, for one production order. */
  consignFactoryId?: number;
  productionOrderId?: number;
};

@singleton()
export class PurchaseInboundApi extends BaseApi {
  queryPage(query: PurchaseInboundQuery) {
    return this.post<PageData<PurchaseInboundVO>>(
      'purchase/inbounds/list',
      {
        ...ifFilled(query, 'keyword', 'status', 'materialType', 'purchaseOrderId', 'warehouseId'),
        ...ifFilled(query, 'inboundDateStart', 'inboundDateEnd'),
        ...pageOf(query),
      },
      json,
    ).then(readPage);
  }

  getById(id: Id) {
    return this.get<PurchaseInboundVO>(`purchase/inbounds/${pathId(id)}`);
  }

  create(body: PurchaseInboundSaveBody) {
    return this.post<PurchaseInboundVO>('purchase/inbounds', body, jsonWithData);
  }

  update(id: Id, body: PurchaseInboundSaveBody) {
    return this.put<PurchaseInboundVO>(`purchase/inbounds/update/${pathId(id)}`, body, jsonWithData);
  }

  voidInbound(id: Id) {
    return this.put(`purchase/inbounds/${pathId(id)}/void`);
  }
}
