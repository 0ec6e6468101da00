import { CorePlatformApi, type Department } from '@/api/CorePlatformApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = {
  title?: string;
  /** Offers only what belongs to this department. */
  rootId?: number;
  onSelect: (department: Department) => void;
};

export function showDepartmentPicker({ title, rootId, onSelect }: Options) {
  const api = container.resolve(CorePlatformApi);
  return showPickerModal({
    title: title || t('departmentPicker.title'),
    searchPlaceholder: t('departmentPicker.searchPlaceholder'),
    emptyText: t('departmentPicker.empty'),
    fetchPage: ({ keyword, ...page }) => api.queryDepartmentPage({ ...page, name: keyword, rootId }),
    renderItem: ({ item }) => <PickedName name={item.name} />,
    onSelect,
  });
}
