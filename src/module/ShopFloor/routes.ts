export type ShopFloorRoutes = {
  FeiTicketList: { orderId?: number; cuttingOrderId?: number; orderCode?: string } | undefined;
  FeiTicketDetail: {
    id: number;
    initialTab?: 'process' | 'items' | 'workorder' | 'outsource' | 'split';
  };
  FeiTicketSplit: { id: number };
  WorkOrderList: undefined;
  WorkOrderDetail: { id: number };
  WorkOrderReport: { id: number };
  WorkOrderTransfer: { id: number };
  ClaimRecord: undefined;
};
