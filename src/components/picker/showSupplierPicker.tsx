import { type Supplier, SupplierApi, type SupplierQuery } from '@/api/SupplierApi';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { QuickAddEmpty } from './QuickAddEmpty';
import { showPickerModal } from './showPickerModal';

type Options = {
  title?: string;
  supplierType?: string;
  extraQuery?: Partial<SupplierQuery>;
  /** Offers to add a supplier of the name that was searched for in vain. */
  allowQuickAdd?: boolean;
  onQuickAdd?: (name: string) => void;
  /** Is given a supplier without a name by its code. */
  onSelect: (supplier: Supplier) => void;
};

export function showSupplierPicker(options: Options) {
  const { title, supplierType, extraQuery, allowQuickAdd, onQuickAdd, onSelect } = options;
  const api = container.resolve(SupplierApi);
  return showPickerModal({
    title: title || '选择供应商',
    searchPlaceholder: '搜索编码 / 名称',
    emptyText: '暂无供应商',
    fetchPage: query =>
      api.querySupplierFullPage({ ...query, supplierType, status: 'ACTIVE', ...extraQuery }),
    renderItem: ({ item }) => <PickedName name={item.supplierName || item.supplierCode} />,
    renderEmpty:
      allowQuickAdd && onQuickAdd ? empty => <QuickAddEmpty {...empty} onQuickAdd={onQuickAdd} /> : undefined,
    onSelect: supplier =>
      onSelect({ ...supplier, supplierName: supplier.supplierName || supplier.supplierCode }),
  });
}
