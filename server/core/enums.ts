/** Value → label, as the clients' choices show them. */
export const enums: Record<string, Record<string, string>> = {
  OutsourceOrderStatus: {
    OUTSOURCED: '已外发',
    PARTIAL_COMPLETED: '部分完成',
    COMPLETED: '已完成',
    CANCELLED: '已作废',
  },
  PurchaseOrderStatus: {
    DRAFT: '待处理',
    RECEIVING: '入库中',
    COMPLETED: '已完成',
    CLOSED: '已关闭',
    VOIDED: '已作废',
  },
  PurchaseInboundStatus: { DRAFT: '草稿', RECEIVING: '入库中', COMPLETED: '已入库', VOIDED: '已作废' },
  InventoryStocktakingPlanStatus: { 1: '未处理', 2: '处理中', 3: '已处理', 4: '已作废' },
  InventoryStocktakingOrderStatus: { 1: '未处理', 2: '已处理', 3: '已作废' },
  InventoryStocktakingProcessStatus: { 1: '已生效', 2: '已撤销' },
  FabricUnit: { 1: '米', 2: '码', 3: '公斤', 4: '克' },
  FabricCategory: { 1: '布料', 2: '毛纱' },
};

export const label = (name: string, value: unknown): string | undefined => enums[name]?.[String(value)];

/** What the kinds of dictionary entries are called in `typeid`. */
export const DictType = {
  brand: 606,
  season: 613,
  wave: 908,
  unit: 633,
  accessoryUnit: 13004,
  accessoryCategory: 14002,
} as const;
