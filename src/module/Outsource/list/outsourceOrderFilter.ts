import type { OutsourceOrderStatus } from '@/api/OutsourceOrder';
import { t } from '@/app/i18n/i18n';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { today } from '@/components/date/day';
import type { FilterField } from '@/components/filter/filterField';
import { ListFilter } from '@/components/filter/ListFilter';
import { showFactoryPicker } from '@/components/picker/showFactoryPicker';
import { enumWords } from '@/components/values/useEnumOptions';
import { DEFAULT_OUTSOURCE_STATUS_LIST } from '../outsourceStatus';

/** A missing list of statuses stands for all of them. */
type OutsourceOrderFilterValue = {
  statusList?: OutsourceOrderStatus[];
  factoryId?: number;
  factoryName?: string;
  orderDateStart: string;
  orderDateEnd: string;
};

const defaults = (): OutsourceOrderFilterValue => ({
  statusList: DEFAULT_OUTSOURCE_STATUS_LIST,
  orderDateStart: today(-90),
  orderDateEnd: today(),
});

const fields = (): FilterField<OutsourceOrderFilterValue>[] => [
  {
    key: 'orderDate',
    type: 'dateRange',
    group: 'date',
    label: t('terms.orderDate'),
    startKey: 'orderDateStart',
    endKey: 'orderDateEnd',
    shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
    required: true,
  },
  {
    key: 'status',
    type: 'chipGroup',
    group: 'status',
    label: t('terms.status'),
    valueKey: 'statusList',
    multiple: true,
    options: enumWords('OutsourceOrderStatus').options.map(({ value, label }) => ({
      value: String(value),
      label,
    })),
  },
  {
    key: 'factory',
    type: 'picker',
    group: 'factory',
    label: t('terms.factory'),
    valueKey: 'factoryId',
    nameKey: 'factoryName',
    placeholder: t('common.pleaseSelect'),
    open: (_, pick) =>
      showFactoryPicker({ onlyActive: false, onSelect: ({ id, name }) => pick({ value: id, name }) }),
  },
];

/** Opened for certain statuses, the list shows those. */
export const outsourceOrderFilter = (
  { initialStatusList: statusList }: ParamsOf<'OutsourceOrderList'>,
  onChange: () => unknown,
) =>
  new ListFilter<OutsourceOrderFilterValue>({
    fields,
    defaults,
    onChange,
    chosen: statusList?.length ? { statusList } : undefined,
  });
