import { RightAlignedTextInput } from './RightAlignedTextInput';
import type { TextFieldProps } from './TextField';
import { useNumberEntry } from './useNumberEntry';

type Props = Omit<TextFieldProps, 'value' | 'onChangeText' | 'onBlur'> & {
  value: string | number | null | undefined;
  /** For owners that keep the text: a number, or the beginning of one. */
  onChangeText?: (text: string) => void;
  /** For owners that keep the number; nothing for an empty field. */
  onChangeNumber?: (value: number | undefined) => void;
};

/** Takes a quantity or a price, from any language's keyboard. */
export function NumberField({ value, onChangeText, onChangeNumber, keyboardType, ...input }: Props) {
  const entry = useNumberEntry(value, (text, number) => {
    onChangeText?.(text);
    onChangeNumber?.(number);
  });
  return <RightAlignedTextInput {...entry} {...input} keyboardType={keyboardType ?? entry.keyboardType} />;
}
