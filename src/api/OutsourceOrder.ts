import type { ColorNames, MaterialType, SizeNames, StyleNames, WithPictures } from './records';

export type OutsourceOrderStatus = 'OUTSOURCED' | 'PARTIAL_COMPLETED' | 'COMPLETED' | 'CANCELLED';

/** One process of a production order, sent to a factory. */
export type OutsourceOrder = StyleNames &
  WithPictures & {
    id: number;
    ver?: number;
    orderCode: string;
    status: OutsourceOrderStatus;
    voidReason?: string;
    productionOrderId: number;
    productionOrderCode?: string;
    merchandiserName?: string;
    processId: number;
    processName?: string;
    factoryId?: number;
    factoryName?: string;
    /** The same day under two names. */
    orderDate: string;
    sentDate?: string;
    planDeliveryDate?: string;
    unitPrice?: number | null;
    remark?: string;
    feiTicketMode?: string;
    paidBillNo?: string;
    hasPaymentRecord?: boolean | 0 | 1;
    totalSentQty?: number;
    totalReceivedQty?: number;
  };

export type OutsourceSku = ColorNames & SizeNames & { id: number; sentQty: number; receivedQty?: number };

export type OutsourceOrderDetail = OutsourceOrder & {
  skuItems?: OutsourceSku[];
  recoveryRecords?: { id: number; status: RecoveryStatus }[];
};

type RecoveryStatus = 'VALID' | 'VOIDED';

/** Goods that came back from the factory. */
export type RecoveryRecord = {
  id: number;
  recordCode: string;
  outsourceOrderId: number;
  recoveryDate: string;
  receiverId?: number;
  receiverName?: string;
  remark?: string;
  status: RecoveryStatus;
  skuItems?: (ColorNames & SizeNames & { outsourceOrderSkuId: number; receivedQty: number })[];
};

/** What is still to be sent of one colour and size; 0 or less when nothing is. */
export type OutsourceDefaultQty = ColorNames & SizeNames & { remainingQty?: number };

export type LatestOutsourcePricing = { orderCode: string; orderDate: string; unitPrice?: number };

type OutsourceTerms = {
  factoryId: number;
  feiTicketMode?: string;
  orderDate?: string;
  planDeliveryDate?: string;
  unitPrice?: number;
  remark?: string;
  skuItems: { colorId: number; sizeId: number; sentQty: number }[];
};

export type NewOutsourceOrder = OutsourceTerms & {
  productionOrderId: number;
  processId: number;
  /** Material that goes to the factory with the order. */
  materials?: {
    materialId: number;
    materialSkuId: number;
    materialType: MaterialType;
    quantity: number;
    purchaseUnit?: number | string;
  }[];
};

export type OutsourceOrderChanges = OutsourceTerms & { ver?: number };

type ReceiptFields = {
  /** "YYYY-MM-DD", today when empty. */
  recoveryDate?: string;
  receiverId?: number;
  remark?: string;
};

export type OutsourceReceipt = ReceiptFields & {
  ver?: number;
  unitPrice?: number;
  skuItems: { outsourceOrderSkuId: number; receivedQty: number }[];
};

/** An order and its receipt in one step. */
export type OutsourceReceiptWithOrder = ReceiptFields & {
  productionOrderId: number;
  processId: number;
  factoryId: number;
  feiTicketMode?: string;
  items: { colorId: number; sizeId: number; plannedQty: number; receivedQty: number; unitPrice: number }[];
};
