import { type Factory, FactoryApi } from '@/api/FactoryApi';
import { type Staff, StaffApi } from '@/api/StaffApi';
import { t } from '@/app/i18n/i18n';
import { container } from '@/app/storeContainer';
import { PickedName } from '@/components/picker/PickedName';
import type { PickerQuery } from '@/components/picker/PickerModal';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { type Named, namedText } from './newProductionOrder';

type Options = {
  kind: 'factory' | 'purchaser' | 'merchandiser';
  chosenId?: number;
  onSelect: (item: Named) => void;
};

/** Some servers call what they tell of a factory otherwise. */
const named = ({ id, name, factoryName, code, factoryCode }: Factory & Named): Named => ({
  id,
  name: name || factoryName,
  code: code || factoryCode,
});

const findFactories = async ({ keyword, ...page }: PickerQuery) => {
  const api = container.resolve(FactoryApi);
  const query = { ...page, status: 'ACTIVE' as const, factoryNameLike: keyword };
  const { rows, total } = await api.queryFactoryPage(query);
  return { rows: rows.map(named), total };
};

/** Staff are found by name or code, which the server takes for two questions: those that fit are picked out here. */
const findStaff = async ({ keyword, ...page }: PickerQuery) => {
  const { rows, total } = await container.resolve(StaffApi).queryStaffPage({ ...page, flag: 1 });
  const wanted = keyword.toLowerCase();
  const fits = ({ name, code }: Staff) => `${name ?? ''} ${code ?? ''}`.toLowerCase().includes(wanted);
  return { rows: rows.filter(fits), total };
};

/** Lets the user choose who makes an order, who buys for it or who follows it. */
export const showOptionPicker = ({ kind, chosenId, onSelect }: Options) =>
  showPickerModal<Named>({
    title: t(`productionOrder.create.picker.${kind}Title`),
    searchPlaceholder: t(`productionOrder.create.picker.${kind}Search`),
    emptyText: t(`productionOrder.create.picker.${kind}Empty`),
    fetchPage: kind === 'factory' ? findFactories : findStaff,
    pageSize: kind === 'factory' ? undefined : 100,
    renderItem: ({ item }) => <PickedName name={namedText(item)} isChosen={item.id === chosenId} />,
    onSelect,
  });
