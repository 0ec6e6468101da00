/*
 * Tries the picker with one record, several records, a year and a failing source. `fromPartners`
 * holds the shared options, and each button spreads them and adds or replaces what its case needs.
 * Pages are cut from a list in memory, so searching and paging work without a server. Choices land
 * in `one` or `several`, which are shown above the buttons.
 */
import { useState } from 'react';
import { Button } from '@/components/basic/Button';
import { LabelValue } from '@/components/basic/LabelValue';
import { Toast } from '@/components/message/Toast';
import { PickedName } from '@/components/picker/PickedName';
import type { PickerOptions } from '@/components/picker/PickerModal';
import { QuickAddEmpty } from '@/components/picker/QuickAddEmpty';
import { showPickerModal } from '@/components/picker/showPickerModal';
import { showYearPicker } from '@/components/picker/showYearPicker';
import { Shelf, State } from './Shelf';

type Partner = { id: number; name: string; phone?: string };

/**
 * Ids start at 1, one above the index, and three name stems take turns with the id appended to
 * keep names distinct. Each fourth record, ids 1, 5, 9 and so on, has no phone, which shows a row
 * without detail.
 */
const partners: Partner[] = Array.from({ length: 5000 }, (_, index) => ({
  id: index + 1,
  name: `${['晨光外贸', '锦绣前程服装加工', 'Nordlicht Textil'][index % 3]} ${index + 1}`,
  phone: index % 4 ? `1380013${8000 + index}` : undefined,
}));

const fromPartners: PickerOptions<Partner> = {
  title: '选择客户 Select customer',
  searchPlaceholder: '搜索客户 Search customer',
  // Pages count from 1: page 2 with a size of 20 is `slice(20, 40)`. `total` counts the matches
  // before the cut, so the picker can tell whether more follow. The search is case-sensitive, and
  // an empty keyword matches every name.
  fetchPage: async ({ pageNo, pageSize, keyword }) => {
    const found = partners.filter(({ name }) => name.includes(keyword));
    return { rows: found.slice((pageNo - 1) * pageSize, pageNo * pageSize), total: found.length };
  },
  renderItem: ({ item }) => <PickedName name={item.name} detail={item.phone} />,
};

export function PickerPieces() {
  const [one, setOne] = useState('');
  // Starts with ids 2 and 3, to show a picker that opens with ticks already set.
  const [several, setSeveral] = useState(partners.slice(1, 3));
  return (
    <Shelf>
      <State name="One record">
        <LabelValue label="Chosen" value={one} />
        <Button
          label="Choose one of 5000"
          onPress={() => showPickerModal({ ...fromPartners, onSelect: ({ name }) => setOne(name) })}
        />
        <Button
          label="Choose or add"
          onPress={() =>
            showPickerModal({
              ...fromPartners,
              // A quick add only changes the shown name; `partners` does not grow.
              renderEmpty: empty => <QuickAddEmpty {...empty} onQuickAdd={setOne} />,
            })
          }
        />
        <Button
          label="Choose a year"
          onPress={() => showYearPicker({ onSelect: year => setOne(`${year}`) })}
        />
      </State>
      <State name="Several records">
        <LabelValue label="Ticked" value={several.map(({ id }) => id).join(', ')} />
        <Button
          label="Choose several"
          onPress={() =>
            showPickerModal({
              ...fromPartners,
              multiple: true,
              initialSelected: several,
              onConfirm: setSeveral,
            })
          }
        />
      </State>
      <State name="Failure">
        <Button
          label="Choose without a server"
          onPress={() =>
            showPickerModal({
              ...fromPartners,
              // Has to stand after the spread, or the working `fetchPage` would win.
              fetchPage: async () => {
                throw new Error('网络连接失败 No connection');
              },
              onSelect: () => Toast.show('Chosen'),
            })
          }
        />
      </State>
    </Shelf>
  );
}
