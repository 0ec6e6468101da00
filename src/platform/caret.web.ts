import type { TextInputInstance, TextInputProps } from 'react-native';

export function moveCaretToEnd(input: TextInputInstance) {
  const field = input as unknown as HTMLInputElement;
  // The browser puts the caret where the mouse is right after it has told of the focus.
  setTimeout(() => {
    // Fields for e-mail addresses know no selection.
    if (field.selectionStart !== null) field.setSelectionRange(field.value.length, field.value.length);
  });
}

export const selectedOnFocus: TextInputProps = {
  onFocus({ target }) {
    const field = target as unknown as HTMLInputElement;
    const { value } = field;
    field.select();
    // Safari moves the caret once more when the finger goes up. By then a quick hand may have typed.
    setTimeout(() => {
      if (field.value === value && field.matches(':focus')) field.select();
    });
  },
};
