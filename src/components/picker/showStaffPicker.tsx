import { type Staff, StaffApi } from '@/api/StaffApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = {
  title?: string;
  /** Leaves out disabled staff; on by default. */
  onlyActive?: boolean;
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
      <PickedName name={item.name} code={item.code && `· ${item.code}`} detail={item.depname} />
    ),
    onSelect,
  });
}
