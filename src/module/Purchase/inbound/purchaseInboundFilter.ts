import type { PurchaseInboundStatus } from '@/api/PurchaseInboundApi';
import type { MaterialType } from '@/api/records';
import { t } from '@/app/i18n/i18n';
import type { FilterField } from '@/components/filter/filterField';
import { materialTypeField } from '@/components/filter/materialTypeField';
import { warehouseField } from '@/components/filter/warehouseField';

export type PurchaseInboundFilterValue = {
  inboundDateStart?: string;
  inboundDateEnd?: string;
  statuses?: PurchaseInboundStatus[];
  materialType?: MaterialType;
  warehouseId?: number;
  warehouseName?: string;
};

export const purchaseInboundFilter = (): FilterField<PurchaseInboundFilterValue>[] => [
  {
    key: 'inboundDate',
    type: 'dateRange',
    label: t('purchaseInboundFilter.inboundDate'),
    startKey: 'inboundDateStart',
    endKey: 'inboundDateEnd',
    shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
  },
  {
    key: 'status',
    type: 'chipGroup',
    label: t('purchaseInboundFilter.status'),
    valueKey: 'statuses',
    multiple: true,
    options: (['COMPLETED', 'VOIDED'] as const).map(value => ({
      value,
      label: t(`purchaseInboundFilter.statusValues.${value}`),
    })),
  },
  // Fabric and accessories lie in different warehouses.
  materialTypeField({
    label: t('purchaseInboundFilter.materialType'),
    clears: ['warehouseId', 'warehouseName'],
  }),
  warehouseField({
    key: 'warehouse',
    label: t('purchaseInboundFilter.warehouse'),
    valueKey: 'warehouseId',
    nameKey: 'warehouseName',
  }),
];
