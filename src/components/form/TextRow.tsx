/*
 * Connects a text input to one field of a form's draft inside a labelled row. `textOf` supplies
 * both the text and the handler that writes it back and clears the error.
 */
import { observer } from 'mobx-react-lite';
import { type Form, type TextFieldOf, textOf } from './draft';
import { FieldRow, type FieldRowProps } from './FieldRow';
import { RightAlignedTextInput } from './RightAlignedTextInput';
import { TextField, type TextFieldProps } from './TextField';

type Props<Draft> = Pick<FieldRowProps, 'label' | 'required' | 'isLast'> &
  Omit<TextFieldProps, 'value' | 'onChangeText'> & { form: Form<Draft>; field: TextFieldOf<Draft> };

/** A row in which a text of the draft is typed; it shows what is wrong with it. */
function TextRowView<Draft>({ form, field, label, required, isLast, ...input }: Props<Draft>) {
  const text = textOf(form, field);
  // Several lines read from the left under a label at the top; one line stands at the right edge
  // of its row.
  const Input = input.multiline ? TextField : RightAlignedTextInput;
  return (
    <FieldRow
      label={label}
      required={required}
      isLast={isLast}
      labelAlign={input.multiline ? 'top' : undefined}
      errorText={form.errors?.[field]}
      value={text.value}
    >
      <Input {...input} {...text} />
    </FieldRow>
  );
}

/**
 * The cast restores the type parameter that `observer` drops, so `field` must still name a text of
 * the draft.
 */
export const TextRow = observer(TextRowView) as typeof TextRowView;
