import { type Role, StaffApi } from '@/api/StaffApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = { title?: string; initialSelected?: readonly Role[]; onConfirm: (roles: Role[]) => void };

/** Lets the user choose any number of roles. */
export function showRolePicker({ title, initialSelected, onConfirm }: Options) {
  const api = container.resolve(StaffApi);
  return showPickerModal({
    title: title || t('rolePicker.title'),
    searchPlaceholder: t('rolePicker.searchPlaceholder'),
    emptyText: t('rolePicker.empty'),
    fetchPage: ({ pageNo, pageSize, keyword }) => api.listRoles({ pageNum: pageNo, pageSize, name: keyword }),
    renderItem: ({ item }) => <PickedName name={item.name} detail={item.accode} />,
    multiple: true,
    initialSelected,
    onConfirm,
  });
}
