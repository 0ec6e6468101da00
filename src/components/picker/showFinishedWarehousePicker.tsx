import { InventoryApi } from '@/api/InventoryApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type PickedFinishedWarehouse = { id: number; warehouseName: string };

type Options = { title?: string; onSelect: (warehouse: PickedFinishedWarehouse) => void };

export function showFinishedWarehousePicker({ title, onSelect }: Options) {
  const api = container.resolve(InventoryApi);
  return showPickerModal({
    title: title || t('inventoryQuery.warehousePicker.title'),
    searchPlaceholder: t('inventoryQuery.warehousePicker.searchPlaceholder'),
    emptyText: t('inventoryQuery.warehousePicker.empty'),
    fetchPage: ({ keyword, ...page }) =>
      api.queryFinishedWarehousePage({ delflag: 0, ...page, name: keyword }),
    renderItem: ({ item }) => <PickedName name={item.name} />,
    onSelect: ({ id, name }) => onSelect({ id, warehouseName: name }),
  });
}
