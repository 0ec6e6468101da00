import type { OutsourceOrderStatus } from '@/api/OutsourceOrder';

/** What the user knows a process of a production order by. */
export type ProcessNames = { orderCode?: string; processName?: string };

export type OutsourceRoutes = {
  OutsourceOrderList: { initialStatusList?: OutsourceOrderStatus[] } | undefined;
  OutsourceDetail: { id: number };
  OutsourceForm:
    | { mode: 'edit'; id: number }
    | (ProcessNames & {
        mode: 'create';
        productionOrderId: number;
        processId: number;
        /** The factory of the production order. */
        orderFactoryId?: number;
        orderFactoryName?: string;
      });
  OutsourceReceive: ProcessNames & { productionOrderId?: number; processId?: number };
  OutsourceOrderReceive: { outsourceOrderId: number };
};
