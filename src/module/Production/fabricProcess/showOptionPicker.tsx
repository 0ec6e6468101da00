import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from '@/components/picker/PickedName';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { type Named, namedText } from '../create/newProductionOrder';

type Options = {
  kind: 'factory' | 'purchaser' | 'merchandiser';
  chosenId?: number;
  onSelect: (item: Named) => void;
};

/** Staff whose name or code contains the keyword. */
function matching(staff: readonly Named[], keyword = '') {
  const wanted = keyword.trim().toLowerCase();
  return staff.filter(({ name, code }) => `${name ?? ''} ${code ?? ''}`.toLowerCase().includes(wanted));
}

/** Lets the user choose who makes an order, who buys for it or who follows it. */
export function showOptionPicker({ kind, chosenId, onSelect }: Options) {
  const api = container.resolve(ProductionOrderApi);
  const find = async (keyword?: string): Promise<Named[]> =>
    kind === 'factory' ? api.searchFactories(keyword) : matching(await api.listStaff(), keyword);
  showPickerModal<Named>({
    title: t(`productionOrder.create.picker.${kind}Title`),
    searchPlaceholder: t(`productionOrder.create.picker.${kind}Search`),
    emptyText: t(`productionOrder.create.picker.${kind}Empty`),
    fetchPage: async ({ keyword }) => {
      const rows = await find(keyword);
      return { rows, total: rows.length };
    },
    renderItem: ({ item }) => <PickedName name={namedText(item)} isChosen={item.id === chosenId} />,
    onSelect,
  });
}
