import { parseNumber } from '@/components/number';
import { RightAlignedTextInput } from './RightAlignedTextInput';
import type { TextFieldProps } from './TextField';
import { useNumberEntry } from './useNumberEntry';

type Props = Omit<TextFieldProps, 'value' | 'onChangeText' | 'onBlur'> & {
  value: string | number | null | undefined;
  /** For owners that keep the text: digits and one point. */
  onChangeText?: (text: string) => void;
  /** For owners that keep the number; nothing for an empty field. */
  onChangeNumber?: (value: number | undefined) => void;
};

/** Takes a quantity or a price, from any language's keyboard. */
export function NumberField({ value, onChangeText, onChangeNumber, ...input }: Props) {
  const entry = useNumberEntry(value, text => {
    onChangeText?.(text);
    onChangeNumber?.(parseNumber(text));
  });
  return <RightAlignedTextInput {...input} {...entry} />;
}
