import type {
  ColorNames,
  MaterialType,
  Numeric,
  SizeNames,
  SkuNames,
  StyleNames,
  WithPictures,
} from './records';

export type ProductionOrderStatus = 'ORDERED' | 'IN_PROGRESS' | 'COMPLETED' | 'CANCELLED';

/** One step of a process route, of the style or frozen with the order. */
export type ProcessItem = {
  id: number;
  processId: number;
  processName: string;
  parentProcessName?: string;
  sequence?: number;
  sortOrder?: number;
  unitPrice?: number;
  standardTime?: string;
  remark?: string;
};

/** How far one step has come. Nothing was cut yet while `inProgressQty` is absent. */
export type ProcessMetric = {
  taskCount: Numeric;
  completedCount?: Numeric | null;
  inProgressQty?: Numeric | null;
  outsourceSentQty?: Numeric;
  outsourceReceivedQty?: Numeric;
  pendingOutsourceQty?: Numeric;
  pendingRecoverOutsourceCount?: Numeric;
  firstSentDate?: string | null;
  lastReceivedDate?: string | null;
};

export type MaterialItem = WithPictures & {
  id: number;
  /** "FABRIC", "ACCESSORY" or "OTHER", on some orders in small letters. */
  materialType: string;
  materialCode?: string;
  materialName: string;
  /** What one garment takes; some orders have it in `qty`. */
  quantity?: Numeric;
  qty?: Numeric;
  /** By size, where that matters. */
  fabricUsages?: { quantity: Numeric }[];
  accessoryUsages?: { quantity: Numeric }[];
  unitName?: string;
  unit?: string;
  usageType?: string;
};

export type FabricPreprocess = {
  /** Some servers send none. */
  id?: number;
  sortOrder?: number;
  preprocessMethodName: string;
  factoryId?: number;
  factoryName?: string;
  unitPrice?: Numeric;
};

/** Fabric given to a factory for one preprocessing method. */
export type FabricProcessOrder = {
  id: number;
  productionOrderId: number;
  processName: string;
  preprocessItemId?: number;
  status?: 'PROCESSING' | 'PARTIAL_COMPLETED' | 'COMPLETED' | 'CANCELLED';
  factoryId: number;
  factoryName?: string;
  totalQty: Numeric;
  completedQty?: Numeric;
  unitPrice?: number;
  orderDate: string;
  planDeliveryDate?: string;
  actualSendDate?: string;
  actualCompleteDate?: string;
  remark?: string;
};

type MaterialProgress<Kind extends string> = { [field in `${Kind}PurchaseSuggestedQty`]?: Numeric } & {
  [field in `${Kind}PickedQty`]?: Numeric;
} & {
  [field in `${Kind}${'FirstPurchase' | 'LastInbound' | 'FirstRequisition'}Date`]?: string | null;
};

/** A row of the order list. */
export type ProductionOrder = StyleNames &
  WithPictures &
  MaterialProgress<'fabric'> &
  MaterialProgress<'accessory'> & {
    id: number;
    ver: number;
    orderCode: string;
    status: ProductionOrderStatus;
    isUrgent: 0 | 1;
    factoryId?: number;
    factoryName?: string;
    customerId?: number;
    customerName?: string;
    purchaserId?: number;
    purchaserName?: string;
    merchandiserId?: number;
    merchandiserName?: string;
    orderDate: string;
    planDeliveryDate?: string;
    remark?: string;
    totalQty: number;
    inboundQty: number;
    inboundStatus: 'NOT_INBOUND' | 'PARTIAL_INBOUND' | 'FULL_INBOUND';
    snapshotItems?: ProcessItem[];
    processRouteItems?: ProcessItem[];
    /** By process id, sequence and name joined with "-". */
    processMetrics?: { [key: string]: ProcessMetric | null };
    materialItems?: MaterialItem[];
    fabricPreprocessList?: FabricPreprocess[];
    fabricProcessOrders?: FabricProcessOrder[];
    hasFabricPurchaseNode?: 0 | 1;
    hasAccessoryPurchaseNode?: 0 | 1;
  };

export type ProductionOrderSku = ColorNames &
  SizeNames & {
    qty: number;
    totalQty: number;
    inboundedQty?: number;
    lastProcessCompletedQty?: number;
    pendingInboundQty?: number;
  };

/** One order by itself. Its process steps and their progress come only with the list row. */
export type ProductionOrderDetail = ProductionOrder & { skus?: ProductionOrderSku[] };

/** Progress of one process for one colour and size. */
export type ProcessProgressRow = {
  colorName?: string;
  sizeName?: string;
  planQty: Numeric;
  completedQty: Numeric;
  outsourceSentQty: Numeric;
  outsourceReceivedQty: Numeric;
  outsourceInTransitQty: Numeric;
};

/** Progress of one material; quantities are null where nothing happened. */
export type MaterialProgressRow = {
  materialType: MaterialType;
  materialCode: string;
  materialName: string;
  unitName?: string;
  colorName?: string;
  specification?: string;
  planQty: number | null;
  purchaseQty: number | null;
  inboundQty: number | null;
  requisitionQty: number | null;
  currentStockQty: number | null;
};

/** A proposed purchase line. Quantities count in usage units. */
export type PurchaseDraftItem = SkuNames & {
  skuId: number;
  purchaseUnit?: string;
  usageUnit?: string;
  purchaseUnitName?: string;
  usageUnitName?: string;
  conversionRate?: number;
  quantity: number;
  purchasedQty: number;
  remainingQty?: number;
  supplierId?: number;
  supplierName?: string;
  unitPrice?: number;
  requireDate?: string;
};

/** What one garment of a colour, and of a size if the size matters, takes of a material. */
export type BomUsage = { garmentColorId: number; garmentSizeId: number | null; quantity: number };

export type BomSnapshotItem = {
  materialId: number;
  materialSkuId: number;
  materialType: MaterialType;
  materialName: string;
  unitName?: string;
  imageUrl?: string;
  fabricUsages?: (BomUsage & { colorCode?: string })[];
  accessoryUsages?: (BomUsage & { color?: string; spec?: string })[];
};
