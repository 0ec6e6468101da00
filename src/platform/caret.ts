import type { TextInputInstance } from 'react-native';

export function moveCaretToEnd(input: TextInputInstance, text: string) {
  input.setSelection(text.length, text.length);
}
