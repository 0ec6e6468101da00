import type { Factory } from '@/api/FactoryApi';
import type { MaterialType } from '@/api/records';
import type { Supplier } from '@/api/SupplierApi';

// These records hold bank accounts: they travel from screen to screen, but into no address bar, log or page view.
export type PartnerRoutes = {
  SupplierList: undefined;
  SupplierEditor:
    | {
        supplier?: Supplier;
        /** "create" is for a form that waits for the new supplier. */
        mode?: 'view' | 'edit' | 'create';
        prefilledName?: string;
        prefilledType?: MaterialType[];
      }
    | undefined;
  FactoryList: undefined;
  FactoryEditor: { factory?: Factory; mode: 'view' | 'edit' };
  CustomerList: undefined;
};
