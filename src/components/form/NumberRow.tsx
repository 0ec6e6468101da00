/*
 * Connects a number input to one field of a form's draft inside a labelled row. `textOf` gives the
 * input its text and the handler that writes back, and the row gets the same text to show by
 * itself.
 */
import { observer } from 'mobx-react-lite';
import { type Form, type TextFieldOf, textOf } from './draft';
import { FieldRow, type FieldRowProps } from './FieldRow';
import { NumberField } from './NumberField';
import type { TextFieldProps } from './TextField';

type Props<Draft> = Pick<FieldRowProps, 'label' | 'required' | 'isLast'> &
  Omit<TextFieldProps, 'value' | 'onChangeText' | 'onBlur'> & {
    form: Form<Draft>;
    field: TextFieldOf<Draft>;
  };

/** A row in which a quantity or a price of the draft is typed. */
function NumberRowView<Draft>({ form, field, label, required, isLast, ...input }: Props<Draft>) {
  const text = textOf(form, field);
  return (
    <FieldRow
      label={label}
      required={required}
      isLast={isLast}
      errorText={form.errors?.[field]}
      value={text.value}
    >
      <NumberField {...input} {...text} />
    </FieldRow>
  );
}

/**
 * `observer` loses the type parameter; the cast restores it, so `field` stays checked against the
 * draft.
 */
export const NumberRow = observer(NumberRowView) as typeof NumberRowView;
