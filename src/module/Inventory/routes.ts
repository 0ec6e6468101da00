export type TransferTab = 'out' | 'pending' | 'in';

export type InventoryRoutes = {
  InventoryQuery: undefined;
  InventoryTransferListScreen:
    | {
        /** The tab to show. */
        refreshTab?: TransferTab;
        refreshAfterReceive?: boolean;
        refreshAfterCreate?: boolean;
      }
    | undefined;
  InventoryTransferOutDetailScreen: { id: number };
  InventoryTransferInDetailScreen: { id: number };
  InventoryTransferEditScreen: { mode: 'create' | 'edit'; id?: number };
  InventoryTransferReceiveScreen: { transferOutId: number };
};
