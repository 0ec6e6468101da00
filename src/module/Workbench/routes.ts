/**
 * Routes of the workbench: its one screen takes no params.
 */
export type WorkbenchRoutes = {
  Workbench: undefined;
};
