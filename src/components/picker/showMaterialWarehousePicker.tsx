import { type MaterialWarehouse, MaterialWarehouseApi } from '@/api/MaterialWarehouseApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = {
  title?: string;
  /** 1 fabric, 2 accessories; both unless given. */
  materialType?: MaterialWarehouse['type'];
  /** Leaves out the warehouses of other factories. */
  factoryId?: number;
  /** Is not offered, as the warehouse that a transfer comes from. */
  excludeWarehouseId?: number | null;
  onSelect: (warehouse: MaterialWarehouse) => void;
};

/** Lets the user choose a material warehouse. */
export function showMaterialWarehousePicker({
  title,
  materialType,
  factoryId,
  excludeWarehouseId,
  onSelect,
}: Options) {
  const api = container.resolve(MaterialWarehouseApi);
  return showPickerModal({
    title: title || t('warehousePicker.title'),
    searchPlaceholder: t('warehousePicker.searchPlaceholder'),
    emptyText: t('warehousePicker.empty'),
    fetchPage: async query => {
      const page = await api.queryPage({ ...query, type: materialType, flag: 1, factoryId });
      return { ...page, rows: page.rows.filter(({ id }) => id !== excludeWarehouseId) };
    },
    renderItem: ({ item: { name, code, factoryName } }) => (
      <PickedName name={name} code={name === code ? undefined : code} detail={factoryName} />
    ),
    onSelect,
  });
}
