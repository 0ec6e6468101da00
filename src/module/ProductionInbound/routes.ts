export type ProductionInboundRoutes = {
  ProductionInboundList: { productionOrderId?: number; refreshTick?: number } | undefined;
  ProductionInboundCreate: { orderId: number; orderCode?: string; styleName?: string };
  ProductionInboundDetail: { id: number };
  ProductionInboundBatchSummary: { selectedOrderIds: number[] };
};
