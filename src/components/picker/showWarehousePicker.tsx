import { type MaterialWarehouse, MaterialWarehouseApi } from '@/api/MaterialWarehouseApi';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = {
  title?: string;
  /** 1 fabric, 2 accessories; both unless given. */
  type?: MaterialWarehouse['type'];
  factoryId?: number;
  onSelect: (warehouse: MaterialWarehouse) => void;
};

/** Lets the user choose a material warehouse, of one factory if need be. */
export function showWarehousePicker({ title, type, factoryId, onSelect }: Options) {
  const api = container.resolve(MaterialWarehouseApi);
  return showPickerModal({
    title: title || '选择仓库',
    searchPlaceholder: '搜索仓库编码 / 名称',
    emptyText: '暂无仓库',
    fetchPage: query => api.queryPage({ ...query, type, flag: 1, factoryId }),
    renderItem: ({ item }) => <PickedName name={item.name || item.code} detail={item.factoryName} />,
    onSelect,
  });
}
