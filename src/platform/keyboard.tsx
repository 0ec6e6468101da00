import type { ComponentProps } from 'react';
import {
  KeyboardAwareScrollView as AwareScrollView,
  useKeyboardState,
} from 'react-native-keyboard-controller';

export { KeyboardAvoidingView, KeyboardProvider } from 'react-native-keyboard-controller';

/** The keyboard goes away when the form is dragged: it covers the button below, and digits have no key for that. */
export const KeyboardAwareScrollView = (props: ComponentProps<typeof AwareScrollView>) => (
  <AwareScrollView keyboardDismissMode="on-drag" {...props} />
);

/** What a sheet must leave free at the bottom of the window. */
export const useKeyboardHeight = () => useKeyboardState(state => state.height);
