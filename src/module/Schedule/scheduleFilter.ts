import type { ScheduleQuery } from '@/api/ScheduleApi';
import type { ScheduleStatus } from '@/api/ScheduleVO';
import { t } from '@/app/i18n/i18n';
import type { ShortcutKey } from '@/components/date/shortcuts';
import type { FilterField } from '@/components/filter/filterField';
import { ListFilter } from '@/components/filter/ListFilter';
import type { PageQuery } from '@/components/list/pages';

/** Days are "YYYY-MM-DD". */
export type ScheduleFilterValue = Pick<
  ScheduleQuery,
  | 'dateFrom'
  | 'dateTo'
  | 'scheduleTimeFrom'
  | 'scheduleTimeTo'
  | 'scheduleCode'
  | 'styleCode'
  | 'productionOrderCode'
>;

/** What is searched for is a style code; one in the filter sheet goes before it. */
export const scheduleQuery = (
  { pageNo, pageSize, keyword }: PageQuery,
  filter: ScheduleFilterValue,
  status?: ScheduleStatus,
): ScheduleQuery => ({ ...filter, pageNo, pageSize, status, styleCode: filter.styleCode || keyword });

const shortcuts: ShortcutKey[] = ['last7', 'last30', 'thisMonth', 'lastMonth'];

const codeField = (key: 'scheduleCode' | 'styleCode' | 'productionOrderCode') =>
  ({
    key,
    type: 'text',
    label: t(`scheduleFilter.${key}`),
    valueKey: key,
    placeholder: t(`scheduleFilter.${key}Placeholder`),
    maxLength: 60,
  }) as const;

const schema = (): FilterField<ScheduleFilterValue>[] => [
  {
    key: 'bizDate',
    type: 'dateRange',
    group: 'date',
    label: t('scheduleFilter.bizDate'),
    startKey: 'dateFrom',
    endKey: 'dateTo',
    shortcuts,
  },
  {
    key: 'scheduleTime',
    type: 'dateRange',
    group: 'date',
    label: t('scheduleFilter.scheduleTime'),
    startKey: 'scheduleTimeFrom',
    endKey: 'scheduleTimeTo',
    shortcuts,
  },
  codeField('scheduleCode'),
  codeField('styleCode'),
  codeField('productionOrderCode'),
];

export const scheduleFilter = (onChange: () => unknown) =>
  new ListFilter<ScheduleFilterValue>({ fields: schema, onChange });
