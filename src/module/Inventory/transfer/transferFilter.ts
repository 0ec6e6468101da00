import type { InvTransferQuery } from '@/api/InventoryTransferApi';
import { t } from '@/app/i18n/i18n';
import type { FilterField } from '@/components/filter/filterField';
import { ListFilter } from '@/components/filter/ListFilter';
import { warehouseField } from '@/components/filter/warehouseField';
import { materialTypeText } from '@/components/material/materialKind';
import type { TransferTab } from '../routes';
import { transferStatuses } from './transferStatus';

type InventoryTransferFilterValue = Pick<
  InvTransferQuery,
  'billTimeStart' | 'billTimeEnd' | 'materialType' | 'fromWarehouseId' | 'toWarehouseId'
> & {
  statuses?: number[];
  fromWarehouseName?: string;
  toWarehouseName?: string;
};

/** The server takes one status only: for several, all are listed. */
export function transferQuery({
  statuses = [],
  fromWarehouseName: _from,
  toWarehouseName: _to,
  ...query
}: InventoryTransferFilterValue): InvTransferQuery {
  return { ...query, status: statuses.length === 1 ? statuses[0] : undefined };
}

const fields = (tab: TransferTab): FilterField<InventoryTransferFilterValue>[] => [
  {
    key: 'billTime',
    type: 'dateRange',
    group: 'date',
    label: t('inventoryTransferFilter.billTime'),
    startKey: 'billTimeStart',
    endKey: 'billTimeEnd',
    shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
  },
  ...(tab === 'pending' ? [] : [statusField(tab)]),
  {
    key: 'materialType',
    type: 'chipGroup',
    group: 'type',
    label: t('inventoryTransferFilter.materialType'),
    valueKey: 'materialType',
    options: [1, 2].map(value => ({ value, label: materialTypeText(value, t) })),
    // Fabric and accessories lie in different warehouses.
    clears: ['fromWarehouseId', 'fromWarehouseName', 'toWarehouseId', 'toWarehouseName'],
  },
  warehouseField({
    key: 'fromWarehouse',
    group: 'warehouse',
    label: t('inventoryTransferFilter.fromWarehouse'),
    valueKey: 'fromWarehouseId',
    nameKey: 'fromWarehouseName',
  }),
  warehouseField({
    key: 'toWarehouse',
    group: 'warehouse',
    label: t('inventoryTransferFilter.toWarehouse'),
    valueKey: 'toWarehouseId',
    nameKey: 'toWarehouseName',
  }),
];

const statusField = (tab: 'out' | 'in'): FilterField<InventoryTransferFilterValue> => ({
  key: 'status',
  type: 'chipGroup',
  group: 'status',
  label: t('inventoryTransferFilter.status'),
  valueKey: 'statuses',
  multiple: true,
  options: transferStatuses[tab].map(({ value, label }) => ({ value, label: t(label) })),
});

export const transferFilter = (tab: TransferTab, onChange: () => unknown) =>
  new ListFilter<InventoryTransferFilterValue>({ fields: () => fields(tab), onChange });
