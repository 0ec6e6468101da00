/**
 * Maps each screen to its parameters; only the task detail needs any.
 */
export type HomeRoutes = {
  Home: undefined;
  TodoDetail: { taskId: number };
  InventoryAlertList: undefined;
  QuickActionsCustomize: undefined;
};
