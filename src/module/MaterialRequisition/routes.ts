import type { MaterialType } from '@/api/records';

export type MaterialRequisitionRoutes = {
  MaterialRequisitionList: { orderId?: number; type?: MaterialType } | undefined;
  MaterialRequisitionEditor: {
    mode: 'create' | 'edit';
    editId?: number;
    orderId?: number;
    orderCode?: string;
    styleName?: string;
    factoryId?: number;
    factoryName?: string;
    materialType?: MaterialType;
  };
  MaterialRequisitionDetail: { id: number };
};
