import type { TextInputInstance, TextInputProps } from 'react-native';

export function moveCaretToEnd(input: TextInputInstance, text: string) {
  input.setSelection(text.length, text.length);
}

/** Given to a text field, it selects what the field holds as soon as it is entered. */
export const selectedOnFocus: TextInputProps = { selectTextOnFocus: true };
