import type { MaterialType } from '@/api/records';

export type PartnerRoutes = {
  SupplierList: { supplierSavedTick?: number } | undefined;
  SupplierEditor:
    | {
        supplier?: object;
        mode?: 'view' | 'edit' | 'create';
        prefilledName?: string;
        prefilledType?: MaterialType[];
      }
    | undefined;
  FactoryList: { factorySavedTick?: number } | undefined;
  FactoryEditor: { factory?: object; mode: 'view' | 'edit' };
  CustomerList: undefined;
};
