import type { RefObject } from 'react';
import type { TextInputInstance, TextInputProps } from 'react-native';

/** For a text field that holds `text`: whoever enters it goes on after the last character. */
export const goingOnAtEnd = (
  field: RefObject<TextInputInstance | null>,
  text: string,
  onFocus: TextInputProps['onFocus'],
): TextInputProps => ({
  onFocus(event) {
    field.current?.setSelection(text.length, text.length);
    onFocus?.(event);
  },
});

/** For a text field that selects what it holds as soon as it is entered. */
export const selectingOnFocus = (onFocus: TextInputProps['onFocus']): TextInputProps => ({
  selectTextOnFocus: true,
  onFocus,
});
