import type { FilterField } from '@/components/filter/filterField';
import { showFilterModal } from '@/components/filter/showFilterModal';
import { type DateRange, dateRangeField } from './dateRange';
import type { ChoiceField } from './ReportDescription';
import type { Choice } from './ReportStore';

type Value = DateRange & Choice;

const choiceField = ({ label, all, showPicker }: ChoiceField): FilterField<Value> => ({
  key: 'choice',
  type: 'picker',
  group: 'choice',
  label,
  valueKey: 'id',
  nameKey: 'name',
  placeholder: all,
  open: (_, pick) => showPicker(({ id, name }) => pick({ value: id, name })),
});

type Options = { dateLabel: string; choice?: ChoiceField; initial: Value; onConfirm: (value: Value) => void };

/** Everything that narrows a report, in one sheet. Its days can be changed, but not left out. */
export const showReportFilter = ({ dateLabel, choice, initial, onConfirm }: Options) =>
  showFilterModal<Value>({
    schema: [dateRangeField(dateLabel) as FilterField<Value>, ...(choice ? [choiceField(choice)] : [])],
    initialValue: initial,
    // What the sheet does not show stays.
    resetValue: choice ? { ...initial, id: undefined, name: undefined } : initial,
    onConfirm,
  });
