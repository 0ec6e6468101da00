import { useState } from 'react';
import type { TextInputProps } from 'react-native';
import { parseNumber, sanitizeDecimalInput } from '@/components/number';

type Stored = string | number | null | undefined;

/** Whether what was typed means what the owner stores; an empty field may stand for 0. */
const means = (typed: string, stored: Stored, most: number) =>
  typeof stored === 'string'
    ? sanitizeDecimalInput(typed) === stored
    : Math.min(parseNumber(typed) ?? 0, most) === (stored ?? 0);

/**
 * Makes a text field take numbers from any keyboard: spread the result over it. What was typed stays
 * in the field for as long as it means what the owner stores, else the stored value shows.
 * A number above `most` stands for that, and gives way to it when the field is left.
 */
export function useNumberEntry(
  stored: Stored,
  onType: (text: string) => void,
  most = Number.POSITIVE_INFINITY,
) {
  const [typed, setTyped] = useState(String(stored ?? ''));
  const value = means(typed, stored, most) ? typed : String(stored ?? '');
  return {
    value,
    keyboardType: 'decimal-pad',
    onChange({ nativeEvent }) {
      let text = sanitizeDecimalInput(nativeEvent.text);
      // The first digit takes the place of a 0 that stood in the field.
      if (!/[1-9]/.test(value)) text = text.replace(/^0+(?=[1-9])/, '');
      // An input method still works on its text: changing that would type it twice.
      const isComposing = 'isComposing' in nativeEvent && nativeEvent.isComposing;
      setTyped(isComposing ? nativeEvent.text : text);
      onType(text);
    },
    onBlur: () => setTyped((parseNumber(value) ?? 0) > most ? String(most) : sanitizeDecimalInput(value)),
  } satisfies TextInputProps;
}
