import { useRef } from 'react';
import { parseNumber, round } from '@/components/values/number';
import { RightAlignedTextInput } from './RightAlignedTextInput';
import type { TextFieldProps } from './TextField';
import { useNumberEntry } from './useNumberEntry';

type Props = Omit<TextFieldProps, 'value' | 'onChangeText' | 'onBlur'> & {
  value: string | number | null | undefined;
  /** For owners that keep the text: a number, or the beginning of one. */
  onChangeText?: (text: string) => void;
  /** For owners that keep the number; nothing for an empty field. */
  onChangeNumber?: (value: number | undefined) => void;
  /** What was typed is rounded to so many once the field is left. */
  decimals?: number;
};

/** Takes a quantity or a price, from any language's keyboard. */
export function NumberField({
  value,
  onChangeText,
  onChangeNumber,
  decimals,
  keyboardType,
  ...input
}: Props) {
  const isTyped = useRef(false);
  const store = (text: string, number: number | undefined) => {
    onChangeText?.(text);
    onChangeNumber?.(number);
  };
  const entry = useNumberEntry(value, (text, number) => {
    isTyped.current = true;
    store(text, number);
  });
  const leave = () => {
    entry.onBlur();
    const number = parseNumber(value);
    const rounded = number === undefined ? undefined : round(number, decimals);
    if (isTyped.current && decimals !== undefined && rounded !== number) store(String(rounded), rounded);
    isTyped.current = false;
  };
  return (
    <RightAlignedTextInput
      {...entry}
      {...input}
      onBlur={leave}
      keyboardType={keyboardType ?? entry.keyboardType}
    />
  );
}
