/**
 * Names the tabs of the transfer list and the parameters that each stock or transfer screen is
 * opened with.
 */
export type TransferTab = 'out' | 'pending' | 'in';

export type InventoryRoutes = {
  InventoryQuery: undefined;
  /** With the tab to show. */
  InventoryTransferListScreen: { refreshTab?: TransferTab } | undefined;
  InventoryTransferOutDetailScreen: { id: number };
  InventoryTransferInDetailScreen: { id: number };
  /**
   * The type lets `id` be absent in either mode.
   */
  InventoryTransferEditScreen: { mode: 'create' | 'edit'; id?: number };
  InventoryTransferReceiveScreen: { transferOutId: number };
};
