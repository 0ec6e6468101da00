import type { RefObject } from 'react';
import type { TextInputInstance, TextInputProps } from 'react-native';

/** How far, in pixels, a hand moves that means to hold still. */
const TREMOR = 5;

/** The press that is being handled: a field that gets the focus now was pressed. */
let press: MouseEvent | undefined;
/** What is left to do when its button is let go, and a moment later. A new press makes both needless. */
let letGo: ((event: MouseEvent) => void) | undefined;
let afterwards: ReturnType<typeof setTimeout>;

// This module runs before the first text field is drawn.
window.addEventListener(
  'mousedown',
  event => {
    letGo = undefined;
    clearTimeout(afterwards);
    // The other buttons open menus, which often keep the end of the press for themselves.
    press = event.button === 0 ? event : undefined;
    setTimeout(() => {
      press = undefined;
    });
  },
  { capture: true },
);
window.addEventListener(
  'mouseup',
  event => {
    press = undefined;
    letGo?.(event);
    letGo = undefined;
  },
  { capture: true },
);

type Select = (field: HTMLInputElement) => void;

const goToEnd: Select = field => {
  // Fields for e-mail addresses know no selection.
  if (field.selectionStart !== null) field.setSelectionRange(field.value.length, field.value.length);
};

/**
 * Selects in a field that has just been entered. While a mouse button is held in it, the browser puts the caret where
 * the mouse is, again with each move. Whoever has drawn the mouse across the text has selected for himself.
 */
function selectOnceEntered(field: HTMLInputElement, select: Select) {
  const { value } = field;
  const selectUnlessTyped = () => {
    if (field.value === value && document.activeElement === field) select(field);
  };
  const selectTwice = () => {
    selectUnlessTyped();
    // Browsers move the caret once more right after they have told of the focus, or of a finger that went up.
    afterwards = setTimeout(selectUnlessTyped);
  };
  if (!press) return selectTwice();
  // What was selected when the field was left would be dragged away now.
  if (field.selectionStart !== field.selectionEnd) goToEnd(field);
  const { clientX, clientY } = press;
  letGo = event => {
    const isDrawn = Math.hypot(event.clientX - clientX, event.clientY - clientY) > TREMOR;
    if (!isDrawn || field.selectionStart === field.selectionEnd) selectTwice();
  };
}

const selectingBy = (select: Select, onFocus: TextInputProps['onFocus']): TextInputProps => ({
  onFocus(event) {
    selectOnceEntered(event.target as unknown as HTMLInputElement, select);
    onFocus?.(event);
  },
});

export const goingOnAtEnd = (
  _field: RefObject<TextInputInstance | null>,
  _text: string,
  onFocus: TextInputProps['onFocus'],
) => selectingBy(goToEnd, onFocus);

// The toolkit's `selectTextOnFocus` selects a moment later, when a quick hand has typed already.
export const selectingOnFocus = (onFocus: TextInputProps['onFocus']) =>
  selectingBy(field => field.select(), onFocus);
