type AxisItem = { id: number; name: string };

export type OutsourceRoutes = {
  OutsourceOrderList: { initialStatusList?: string[]; createdId?: number; refreshId?: number } | undefined;
  OutsourceDetail: { id: number };
  OutsourceForm: {
    mode: 'create' | 'edit';
    id?: number;
    productionOrderId?: number;
    processId?: number;
    orderFactoryId?: number;
    orderFactoryName?: string;
    colors?: AxisItem[];
    sizes?: AxisItem[];
    pendingOutsourceMatrix?: Record<string, number>;
  };
  OutsourceReceive: { productionOrderId?: number; processId?: number; processName?: string };
  OutsourceOrderReceive: { outsourceOrderId: number };
};
