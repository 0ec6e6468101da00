import type { TextInputInstance, TextInputProps } from 'react-native';

export function moveCaretToEnd(input: TextInputInstance, text: string) {
  input.setSelection(text.length, text.length);
}

/** For a text field that selects what it holds as soon as it is entered. */
export const selectingOnFocus = (onFocus: TextInputProps['onFocus']): TextInputProps => ({
  selectTextOnFocus: true,
  onFocus,
});
