import { useState } from 'react';
import type { TextInputProps } from 'react-native';
import { parseNumber, sanitizeDecimalInput } from '@/components/values/number';

type Stored = string | number | null | undefined;

type Entry = {
  typed: string;
  /** What the owner goes on storing beside a text that stands for nothing it could store. */
  beside?: { stored: Stored };
};

/**
 * Makes a text field take numbers from any keyboard: spread the result over it. What was typed stays
 * in the field for as long as it means what the owner stores, else the stored value shows. Letters, and a
 * number that the field can't take, change nothing that is stored; they give way to it when the field is left.
 *
 * `onType` is told what was typed and the number that it counts as; an empty field has none. `countsAs`
 * makes a typed number one that the field can take, such as a whole one, or nothing.
 */
export function useNumberEntry(
  stored: Stored,
  onType: (text: string, value: number | undefined) => void,
  countsAs: (value: number) => number | undefined = value => value,
) {
  const [{ typed, beside }, setEntry] = useState<Entry>({ typed: String(stored ?? '') });
  const numberIn = (text: string) => {
    const number = parseNumber(text);
    return number === undefined ? undefined : countsAs(number);
  };
  const means =
    typeof stored === 'string'
      ? sanitizeDecimalInput(typed) === stored
      : (numberIn(typed) ?? 0) === (stored ?? 0);
  const value = (beside ? beside.stored === stored : means) ? typed : String(stored ?? '');

  return {
    value,
    keyboardType: 'decimal-pad',
    onChange({ nativeEvent }) {
      let text = sanitizeDecimalInput(nativeEvent.text);
      // The first digit takes the place of a 0 that stood in the field.
      if (!/[1-9]/.test(value)) text = text.replace(/^0+(?=[1-9])/, '');
      // An input method still works on its text: changing that would type it twice.
      const isComposing = 'isComposing' in nativeEvent && nativeEvent.isComposing;
      // Owners that store the text also take one that only begins a number: their own check refuses it.
      const isTaken =
        !nativeEvent.text || numberIn(text) !== undefined || (typeof stored === 'string' && !!text);
      setEntry({ typed: isComposing ? nativeEvent.text : text, beside: isTaken ? undefined : { stored } });
      if (isTaken) onType(text, numberIn(text));
    },
    onBlur() {
      const number = parseNumber(value);
      const counted = numberIn(value);
      const isStored = !beside && counted === number;
      setEntry({ typed: isStored ? sanitizeDecimalInput(value) : String((beside ? stored : counted) ?? '') });
    },
  } satisfies TextInputProps;
}
