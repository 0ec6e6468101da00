import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import { ifFilled, ifGiven, json, jsonWithData, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';
import type { Id, MaterialType, SkuNames, WithPictures } from './records';

export type PurchaseOrderStatus = 'DRAFT' | 'RECEIVING' | 'COMPLETED' | 'CLOSED' | 'VOIDED';

/** What is bought for one supplier. Quantities and prices are for purchase units. */
export type PurchaseOrderVO = {
  id: number;
  ver: number;
  purchaseOrderCode: string;
  materialType: MaterialType;
  status: PurchaseOrderStatus;
  statusLabel?: string;
  orderSource?: string;
  orderSourceLabel?: string;
  orderType?: string | null;
  supplierId?: number;
  supplierName?: string;
  /** The factory that the supplier delivers to; 0 or none for the own warehouses. */
  consignFactoryId?: number;
  consignFactoryName?: string;
  /** The production order that needs the material. */
  sourceOrderId?: number;
  sourceOrderCode?: string;
  createdDate: string;
  planArrivalDate?: string;
  remark?: string;
  totalQty?: number;
  receivedQty?: number;
  totalAmount?: number;
  /** Rows of a list may come without. */
  items?: PurchaseOrderItemVO[];
};

export type PurchaseOrderItemVO = SkuNames &
  WithPictures & {
    id: number;
    skuId: number;
    purchaseUnit?: Id;
    usageUnit?: Id;
    purchaseUnitName?: string;
    /** Usage units in one purchase unit. */
    conversionRate?: number;
    quantity: number;
    receivedQty?: number;
    unitPrice?: number | null;
    amount?: number;
  };

/** One line of an order, listed by itself. */
export type PurchaseOrderItemRowVO = {
  id: number;
  purchaseOrderId: number;
  purchaseOrderCode: string;
  materialCode?: string;
  status: PurchaseOrderStatus;
  statusLabel?: string;
  bizDate?: string;
  createdDate: string;
  supplierName?: string;
  quantity: number;
  receivedQty?: number;
  pendingInboundQty?: number;
};

type PurchaseOrderQuery = Paging & {
  keyword?: string;
  status?: PurchaseOrderStatus;
  materialType?: MaterialType;
  orderSource?: string;
  isOverdue?: boolean;
  id?: Id;
  purchaseOrderCode?: string;
  supplierKeyword?: string;
  /** Days, "YYYY-MM-DD". */
  bizDateStart?: string;
  bizDateEnd?: string;
  orderType?: string;
  orderBy?: string;
};

type PurchaseOrderItemQuery = Omit<
  PurchaseOrderQuery,
  'keyword' | 'orderSource' | 'isOverdue' | 'id' | 'orderType'
> & { materialKeyword?: string };

/** A line as it is sent: the server knows it by its material and SKU. */
export type PurchaseOrderLine = Pick<PurchaseOrderItemVO, 'quantity'> &
  Partial<
    Pick<
      PurchaseOrderItemVO,
      | 'materialId'
      | 'materialType'
      | 'materialCode'
      | 'materialName'
      | 'skuId'
      | 'colorCode'
      | 'specification'
      | 'unitPrice'
      | 'purchaseUnit'
      | 'usageUnit'
      | 'conversionRate'
    >
  >;

type PurchaseOrderForm = Partial<
  Pick<PurchaseOrderVO, 'supplierId' | 'supplierName' | 'planArrivalDate' | 'remark'>
> & { items: PurchaseOrderLine[] };

/** Lines for several suppliers, each of whom gets an order. */
export type PurchaseBatch = {
  sourceOrderId: number;
  sourceOrderCode?: string;
  category: MaterialType;
  items: (PurchaseOrderLine & {
    supplierId?: number;
    supplierName?: string;
    requireDate?: string;
    sourceOrderId: number;
    sourceOrderCode?: string;
  })[];
};

@singleton()
export class PurchaseOrderApi extends BaseApi {
  queryPage(query: PurchaseOrderQuery) {
    return this.post<PageData<PurchaseOrderVO>>(
      'purchase/orders/list',
      {
        ...ifFilled(query, 'keyword', 'status', 'materialType', 'orderSource'),
        ...ifGiven(query, 'isOverdue'),
        ...ifFilled(query, 'id', 'purchaseOrderCode', 'supplierKeyword'),
        ...ifFilled(query, 'bizDateStart', 'bizDateEnd', 'orderType', 'orderBy'),
        ...pageOf(query),
      },
      json,
    ).then(readPage);
  }

  queryItemPage(query: PurchaseOrderItemQuery) {
    return this.post<PageData<PurchaseOrderItemRowVO>>(
      'purchase/orders/items/list',
      {
        ...ifFilled(query, 'purchaseOrderCode', 'supplierKeyword', 'materialType', 'status'),
        ...ifFilled(query, 'bizDateStart', 'bizDateEnd', 'materialKeyword', 'orderBy'),
        ...pageOf(query),
      },
      json,
    ).then(readPage);
  }

  create(body: PurchaseOrderForm) {
    return this.post<PurchaseOrderVO>('purchase/orders', body, jsonWithData);
  }

  update(id: Id, body: PurchaseOrderForm & Partial<Pick<PurchaseOrderVO, 'ver' | 'orderType'>>) {
    return this.put<PurchaseOrderVO>(`purchase/orders/update/${pathId(id)}`, body, jsonWithData);
  }

  getById(id: Id) {
    return this.get<PurchaseOrderVO>(`purchase/orders/${pathId(id)}`);
  }

  voidOrder(id: Id) {
    return this.put(`purchase/orders/${pathId(id)}/void`);
  }

  confirmInbound(id: Id, body: object) {
    return this.post(`purchase/orders/${pathId(id)}/confirm-inbound`, body, json);
  }

  batchFromProduction(body: PurchaseBatch) {
    return this.post<{ totalOrderCount?: number; orders?: PurchaseOrderVO[] }>(
      'purchase/orders/batch-from-production',
      body,
      jsonWithData,
    );
  }
}
