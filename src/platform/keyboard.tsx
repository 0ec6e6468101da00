import { useKeyboardState } from 'react-native-keyboard-controller';

export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
} from 'react-native-keyboard-controller';

/** What a sheet must leave free at the bottom of the window. */
export const useKeyboardHeight = () => useKeyboardState(state => state.height);
