import type { MaterialType } from '@/api/records';
import type { MaterialGridPickerResult } from '@/components/material/MaterialGridPickerResult';

export type PurchaseRoutes = {
  PurchaseOrderList: { materialType?: MaterialType; orderType?: string } | undefined;
  PurchaseOrderDetail: { id: number };
  /** `picked` comes back from the material picker. */
  PurchaseOrderEditor:
    | { id?: number; materialType?: MaterialType; picked?: MaterialGridPickerResult }
    | undefined;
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
