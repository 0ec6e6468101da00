import type { TextInputInstance } from 'react-native';

export function moveCaretToEnd(input: TextInputInstance) {
  const field = input as unknown as HTMLInputElement;
  // The browser puts the caret where the mouse is right after it has told of the focus.
  setTimeout(() => {
    // Fields for e-mail addresses know no selection.
    if (field.selectionStart !== null) field.setSelectionRange(field.value.length, field.value.length);
  });
}
