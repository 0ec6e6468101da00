import { type Staff, StaffApi } from '@/api/StaffApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = {
  title?: string;
  /** Leaves out disabled staff; on by default. */
  onlyActive?: boolean;
  /** Is given whoever has no name by his code. */
  onSelect: (staff: Staff) => void;
};

export function showStaffPicker({ title, onlyActive = true, onSelect }: Options) {
  const api = container.resolve(StaffApi);
  return showPickerModal({
    title: title || t('staffPicker.title'),
    searchPlaceholder: t('staffPicker.searchPlaceholder'),
    emptyText: t('staffPicker.empty'),
    fetchPage: ({ keyword, ...page }) =>
      api.queryStaffPage({ ...page, name: keyword, flag: onlyActive ? 1 : undefined }),
    renderItem: ({ item }) => (
      <PickedName
        name={item.name || item.code}
        code={item.name && item.code && `· ${item.code}`}
        detail={item.depname}
      />
    ),
    onSelect: staff => onSelect({ ...staff, name: staff.name || staff.code }),
  });
}
