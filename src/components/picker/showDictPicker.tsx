import { CorePlatformApi, type DictEntry, type DictQuery } from '@/api/CorePlatformApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = {
  /** The kind of entry, such as brands or seasons. */
  typeid: number;
  title?: string;
  searchPlaceholder?: string;
  emptyText?: string;
  extraQuery?: Partial<DictQuery>;
  onSelect: (entry: DictEntry) => void;
};

/** Lets the user choose an entry of the platform's dictionary. */
export function showDictPicker({ typeid, title, searchPlaceholder, extraQuery, ...options }: Options) {
  const api = container.resolve(CorePlatformApi);
  return showPickerModal({
    ...options,
    title: title || t('dictPicker.title'),
    searchPlaceholder: searchPlaceholder || t('common.search'),
    fetchPage: ({ keyword, ...page }) => api.listDict({ typeid, ...page, nameLike: keyword, ...extraQuery }),
    keyExtractor: entry => String(entry.sid),
    renderItem: ({ item }) => <PickedName name={item.name} />,
  });
}
