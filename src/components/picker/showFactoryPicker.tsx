import { type Factory, FactoryApi } from '@/api/FactoryApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { nameOrId } from '@/components/values/nameOrId';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type PickedFactory = { id: number; name: string; code?: string };

type Options = {
  title?: string;
  processingType?: Factory['processingType'];
  /** Leaves out factories out of use; on by default. */
  onlyActive?: boolean;
  onSelect: (factory: PickedFactory) => void;
};

export function showFactoryPicker({ title, processingType, onlyActive = true, onSelect }: Options) {
  const api = container.resolve(FactoryApi);
  return showPickerModal({
    title: title || t('factoryPicker.title'),
    searchPlaceholder: t('factoryPicker.searchPlaceholder'),
    emptyText: t('factoryPicker.empty'),
    fetchPage: ({ keyword, ...page }) =>
      api.queryFactoryPage({
        ...page,
        factoryNameLike: keyword,
        processingType,
        status: onlyActive ? 'ACTIVE' : undefined,
      }),
    renderItem: ({ item: { factoryName, factoryCode } }) => (
      <PickedName name={factoryName || factoryCode} detail={factoryName && factoryCode} />
    ),
    onSelect: ({ id, factoryName, factoryCode }) =>
      onSelect({ id, name: nameOrId(factoryName || factoryCode, id), code: factoryCode || undefined }),
  });
}
