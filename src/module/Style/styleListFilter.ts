/*
 * Describes the filter of the style list: market days, brand, year and season. The schema ties
 * each field to the keys of the filter value it fills, and `styleListFilter` hands it to a
 * `ListFilter` together with the callback for changes.
 */
import { Dict } from '@/api/CorePlatformApi';
import { t } from '@/app/i18n/i18n';
import type { FilterField, PickerField } from '@/components/filter/filterField';
import { ListFilter } from '@/components/filter/ListFilter';
import { showDictPicker } from '@/components/picker/showDictPicker';

/** Brand and season are ids of the dictionary, with their names for reading. */
export type StyleListFilterValue = {
  brandid?: number;
  brandName?: string;
  year?: number;
  season?: number;
  seasonName?: string;
  /** Market days, "YYYY-MM-DD". */
  marketdateGte?: string;
  marketdateLte?: string;
};

/**
 * Takes the dictionary type first and gives back the opener a picker field wants. The `sid` of the
 * chosen entry becomes the value, and its name goes along for display.
 */
const pickFrom =
  (typeid: number): PickerField['open'] =>
  (_, pick) =>
    showDictPicker({ typeid, onSelect: ({ sid, name }) => pick({ value: sid, name }) });

function schema(): FilterField<StyleListFilterValue>[] {
  const nextYear = new Date().getFullYear() + 1;
  // Seven years, newest first, beginning with the next one: during 2030 the list runs from 2031
  // down to 2025.
  const years = Array.from({ length: 7 }, (_, position) => nextYear - position);
  return [
    {
      key: 'marketdate',
      type: 'dateRange',
      label: t('styleListFilter.marketdate'),
      startKey: 'marketdateGte',
      endKey: 'marketdateLte',
      shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
    },
    {
      key: 'brand',
      type: 'picker',
      group: 'style',
      label: t('styleListFilter.brand'),
      valueKey: 'brandid',
      nameKey: 'brandName',
      open: pickFrom(Dict.brand),
    },
    {
      key: 'year',
      type: 'chipGroup',
      group: 'style',
      label: t('styleListFilter.year'),
      valueKey: 'year',
      options: years.map(year => ({ value: year, label: String(year) })),
    },
    {
      key: 'season',
      type: 'picker',
      group: 'style',
      label: t('styleListFilter.season'),
      valueKey: 'season',
      nameKey: 'seasonName',
      open: pickFrom(Dict.season),
    },
  ];
}

/**
 * `schema` is passed as a function, not as its result, so labels and years are not fixed when this
 * module loads.
 */
export const styleListFilter = (onChange: () => unknown) =>
  new ListFilter<StyleListFilterValue>({ fields: schema, onChange });
