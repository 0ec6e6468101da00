import { today } from '@/components/date/day';
import type { DateRangeField } from '@/components/filter/filterField';
import { showFilterModal } from '@/components/filter/showFilterModal';

/** The first and the last day that a report covers. */
export type DateRange = { dateFrom: string; dateTo: string };

/** The last so many days can be chosen by one tap. */
export const PRESETS = [7, 30, 90];

/** So many days that end today. */
export const getDateRange = (days: number): DateRange => ({ dateFrom: today(1 - days), dateTo: today() });

export const matchPreset = ({ dateFrom, dateTo }: DateRange) =>
  PRESETS.find(days => {
    const range = getDateRange(days);
    return range.dateFrom === dateFrom && range.dateTo === dateTo;
  });

/** "04-06 ~ 05-05" */
export const rangeText = ({ dateFrom, dateTo }: Partial<DateRange>) =>
  `${dateFrom?.slice(5) ?? ''} ~ ${dateTo?.slice(5) ?? ''}`;

export const dateRangeField = (label: string): DateRangeField<DateRange> => ({
  key: 'date',
  type: 'dateRange',
  group: 'date',
  label,
  startKey: 'dateFrom',
  endKey: 'dateTo',
  shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
  required: true,
});

type Options = { title: string; initial: DateRange; onConfirm: (range: DateRange) => void };

/** Lets the user choose the days of a report. */
export const showDateRangeFilter = ({ title, initial, onConfirm }: Options) =>
  showFilterModal<DateRange>({
    schema: [dateRangeField(title)],
    initialValue: initial,
    resetValue: initial,
    onConfirm,
  });
