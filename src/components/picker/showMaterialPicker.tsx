import type { Accessory, Fabric } from '@/api/Material';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { codeOrName, type Paging } from '@/api/query';
import type { Page } from '@/api/readPage';
import type { MaterialType } from '@/api/records';
import { container } from '@/app/storeContainer';
import { materialTypeText } from '@/components/material/materialKind';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = { kind: MaterialType; title?: string; onSelect: (material: Fabric | Accessory) => void };

/** Lets the user choose a fabric or an accessory in use. */
export const showMaterialPicker = ({ kind, title, onSelect }: Options) =>
  showPickerModal({
    ...materialPickerTexts,
    title: title || `选择${materialTypeText(kind)}`,
    fetchPage: query => queryMaterials(kind, query),
    renderItem: ({ item }) => (
      <PickedName name={item.name} code={item.code || `#${item.id}`} detail={item.categoryName} />
    ),
    onSelect,
  });

export const materialPickerTexts = { searchPlaceholder: '搜索编码 / 名称', emptyText: '暂无数据' };

/** A page of the fabrics or accessories in use that fit the keyword. */
export function queryMaterials(
  kind: MaterialType,
  { keyword, ...page }: Paging & { keyword: string },
): Promise<Page<Fabric | Accessory>> {
  const api = container.resolve(ProductCenterApi);
  const query = { ...page, ...codeOrName(keyword) };
  return kind === 'FABRIC'
    ? api.queryFabricPage({ ...query, flag: 1 })
    : api.queryAccessoryPage({ ...query, status: 'active' });
}
