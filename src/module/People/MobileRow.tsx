import { observer } from 'mobx-react-lite';
import { type Form, type TextFieldOf, textOf } from '@/components/form/draft';
import { FieldRow, type FieldRowProps } from '@/components/form/FieldRow';
import { RightAlignedTextInput } from '@/components/form/RightAlignedTextInput';
import { typedMobile } from './mobile';

type Props<Draft> = Pick<FieldRowProps, 'required' | 'isLast'> & {
  form: Form<Draft>;
  field: TextFieldOf<Draft>;
};

/** A row for a mobile number, typed or pasted in whatever way. */
function MobileRowView<Draft>({ form, field, ...row }: Props<Draft>) {
  const { value, onChangeText } = textOf(form, field);
  return (
    <FieldRow {...row} label="手机号" value={value} errorText={form.errors?.[field]}>
      <RightAlignedTextInput
        value={value}
        onChangeText={text => onChangeText(typedMobile(text, value))}
        placeholder="请输入手机号"
        keyboardType="phone-pad"
      />
    </FieldRow>
  );
}

export const MobileRow = observer(MobileRowView) as typeof MobileRowView;
