import { observer } from 'mobx-react-lite';
import { showDatePickerModal } from '@/components/date/showDatePickerModal';
import { type Form, type TextFieldOf, textOf } from './draft';
import { FieldRow, type FieldRowProps } from './FieldRow';

type Props<Draft> = Pick<FieldRowProps, 'label' | 'placeholder' | 'isLast'> & {
  form: Form<Draft>;
  field: TextFieldOf<Draft>;
  /** The title of the picker; the label, unless given. */
  pickerTitle?: string;
  /** Where the picker starts when no day is chosen; today, unless given. */
  startDay?: string;
  /** The day can be taken back. */
  isOptional?: boolean;
};

/** A row in which a day of the draft is picked, "YYYY-MM-DD". */
function DayRowView<Draft>({ form, field, pickerTitle, startDay, isOptional, ...row }: Props<Draft>) {
  const { value, onChangeText: change } = textOf(form, field);
  const pick = () =>
    showDatePickerModal({
      title: pickerTitle ?? row.label,
      initialValue: value || startDay,
      onConfirm: change,
    });
  return (
    <FieldRow
      {...row}
      value={value}
      errorText={form.errors?.[field]}
      onPress={pick}
      onClear={isOptional && value ? () => change('') : undefined}
    />
  );
}

export const DayRow = observer(DayRowView) as typeof DayRowView;
