import type { MaterialType } from '@/api/records';

export type PurchaseRoutes = {
  PurchaseOrderList: { materialType?: MaterialType; orderType?: string } | undefined;
  PurchaseOrderDetail: { id: number };
  PurchaseOrderEditor: { id?: number; materialType?: MaterialType } | undefined;
  PurchaseInboundList: undefined;
  PurchaseInboundDetail: { id: number };
  PurchaseInboundEditor: { id?: number; fromOrderId?: number } | undefined;
  GeneratePurchaseFromOrder: {
    orderId: number;
    orderCode?: string;
    styleName?: string;
    category: MaterialType;
  };
  /** `isCount`: for stocktaking, where 0 is a count and the stock's unit counts. */
  MaterialGridPicker: { kind?: MaterialType; isCount?: boolean } | undefined;
};
