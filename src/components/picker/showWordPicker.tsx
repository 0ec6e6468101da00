import type { EnumOption } from '@/api/records';
import type { WordList } from '@/components/values/WordList';
import { PickedName } from './PickedName';
import { showPickerModal } from './showPickerModal';

type Options = {
  title?: string;
  words: WordList;
  /** The one that holds. */
  value?: EnumOption['value'] | null;
  onSelect: (option: EnumOption) => void;
};

/** Lets the user choose one of the server's words, such as a unit. */
export const showWordPicker = ({ title, words, value, onSelect }: Options) =>
  showPickerModal({
    title,
    fetchPage: async () => {
      const rows = [...(await words.load())];
      return { rows, total: rows.length };
    },
    keyExtractor: option => String(option.value),
    renderItem: ({ item }) => (
      <PickedName name={item.label} isChosen={String(item.value) === String(value)} />
    ),
    onSelect,
  });
