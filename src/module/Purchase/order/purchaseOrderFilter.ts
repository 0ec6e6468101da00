import type { PurchaseOrderStatus } from '@/api/PurchaseOrderApi';
import type { MaterialType } from '@/api/records';
import { t } from '@/app/i18n/i18n';
import type { FilterField } from '@/components/filter/filterField';
import { materialTypeField } from '@/components/filter/materialTypeField';
import { PURCHASE_ORDER_STATUSES } from './PurchaseOrderStatusTag';

export type PurchaseOrderFilterValue = {
  bizDateStart?: string;
  bizDateEnd?: string;
  status?: PurchaseOrderStatus;
  materialType?: MaterialType;
  supplierKeyword?: string;
  orderType?: string;
};

export const purchaseOrderFilter = (): FilterField<PurchaseOrderFilterValue>[] => [
  {
    key: 'bizDate',
    type: 'dateRange',
    group: 'date',
    label: t('purchaseOrderFilter.bizDate'),
    startKey: 'bizDateStart',
    endKey: 'bizDateEnd',
    shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
  },
  {
    key: 'status',
    type: 'chipGroup',
    group: 'status',
    label: t('purchaseOrderFilter.status'),
    valueKey: 'status',
    options: PURCHASE_ORDER_STATUSES.map(value => ({
      value,
      label: t(`purchaseOrderFilter.statusValues.${value}`),
    })),
  },
  materialTypeField({ group: 'type', label: t('purchaseOrderFilter.materialType') }),
  {
    key: 'supplier',
    type: 'text',
    label: t('purchaseOrderFilter.supplier'),
    valueKey: 'supplierKeyword',
    placeholder: t('purchaseOrderFilter.supplierPlaceholder'),
    maxLength: 60,
  },
];
