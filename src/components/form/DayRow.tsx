import { observer } from 'mobx-react-lite';
import { ISO_DATE_FORMAT } from '@/components/date/day';
import { formatWithPattern } from '@/components/date/format';
import { showDatePickerModal } from '@/components/date/showDatePickerModal';
import { type Form, type TextFieldOf, textOf } from './draft';
import { FieldRow, type FieldRowProps } from './FieldRow';

type Props<Draft> = Pick<FieldRowProps, 'label' | 'required' | 'placeholder' | 'isLast'> & {
  form: Form<Draft>;
  field: TextFieldOf<Draft>;
  /** The title of the picker; the label, unless given. */
  pickerTitle?: string;
  /** Where the picker starts when no day is chosen; today, unless given. */
  startDay?: string;
  /** Counts, and shows, for as long as no day is chosen: today, where a form begins with it. */
  defaultDay?: string;
  /** The years to choose from, such as the last hundred for a birthday; ten around this one, unless given. */
  minYear?: number;
  maxYear?: number;
  /** How the day shows; "YYYY-MM-DD", unless given. */
  format?: string;
  /** The day can be taken back. */
  isOptional?: boolean;
};

/** A row in which a day of the draft is picked, "YYYY-MM-DD"; one that came with a time shows without it. */
function DayRowView<Draft>({
  form,
  field,
  pickerTitle,
  startDay,
  defaultDay = '',
  minYear,
  maxYear,
  format = ISO_DATE_FORMAT,
  isOptional,
  ...row
}: Props<Draft>) {
  const { value: chosen, onChangeText: change } = textOf(form, field);
  const value = chosen || defaultDay;
  const pick = () =>
    showDatePickerModal({
      title: pickerTitle ?? row.label,
      initialValue: value || startDay,
      minYear,
      maxYear,
      onConfirm: change,
    });
  return (
    <FieldRow
      {...row}
      value={formatWithPattern(value, format, value)}
      errorText={form.errors?.[field]}
      onPress={pick}
      onClear={isOptional && chosen ? () => change('') : undefined}
    />
  );
}

export const DayRow = observer(DayRowView) as typeof DayRowView;
