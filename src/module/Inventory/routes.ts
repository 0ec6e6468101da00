export type InventoryRoutes = {
  InventoryQuery: undefined;
  InventoryTransferListScreen:
    | { refreshId?: number; refreshTab?: string; refreshAfterReceive?: number; refreshAfterCreate?: number }
    | undefined;
  InventoryTransferOutDetailScreen: { id: number };
  InventoryTransferInDetailScreen: { id: number };
  InventoryTransferEditScreen: { mode: 'create' | 'edit'; id?: number };
  InventoryTransferReceiveScreen: { transferOutId: number };
};
