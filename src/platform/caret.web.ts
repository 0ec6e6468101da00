import type { TextInputInstance, TextInputProps } from 'react-native';

export function moveCaretToEnd(input: TextInputInstance) {
  const field = input as unknown as HTMLInputElement;
  // The browser puts the caret where the mouse is right after it has told of the focus.
  setTimeout(() => {
    // Fields for e-mail addresses know no selection.
    if (field.selectionStart !== null) field.setSelectionRange(field.value.length, field.value.length);
  });
}

// The toolkit's `selectTextOnFocus` selects a moment later, when a quick hand has typed already.
export const selectingOnFocus = (onFocus: TextInputProps['onFocus']): TextInputProps => ({
  onFocus(event) {
    const field = event.target as unknown as HTMLInputElement;
    const { value } = field;
    field.select();
    // Safari moves the caret once more when the finger goes up.
    setTimeout(() => {
      if (field.value === value && field.matches(':focus')) field.select();
    });
    onFocus?.(event);
  },
});
