import { type Customer, CustomerApi } from '@/api/CustomerApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = { title?: string; onSelect: (customer: Customer) => void };

export function showCustomerPicker({ title, onSelect }: Options) {
  const api = container.resolve(CustomerApi);
  return showPickerModal({
    title: title || t('customerPicker.title'),
    searchPlaceholder: t('customerPicker.searchPlaceholder'),
    emptyText: t('customerPicker.empty'),
    fetchPage: query => api.getPage(query),
    renderItem: ({ item }) => <PickedName name={item.name} detail={item.phone} />,
    onSelect,
  });
}
