import type { OutsourceOrderStatus } from '@/api/OutsourceOrder';

export type OutsourceRoutes = {
  OutsourceOrderList: { initialStatusList?: OutsourceOrderStatus[] } | undefined;
  OutsourceDetail: { id: number };
  OutsourceForm:
    | { mode: 'edit'; id: number }
    | {
        mode: 'create';
        productionOrderId: number;
        processId: number;
        /** The factory of the production order. */
        orderFactoryId?: number;
        orderFactoryName?: string;
      };
  OutsourceReceive: { productionOrderId?: number; processId?: number; processName?: string };
  OutsourceOrderReceive: { outsourceOrderId: number };
};
