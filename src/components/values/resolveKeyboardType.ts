import { type KeyboardTypeOptions, Platform } from 'react-native';

const numeric: (KeyboardTypeOptions | undefined)[] = ['number-pad', 'numeric', 'decimal-pad', 'phone-pad'];

/** The number keyboards of iPads fail since iOS 26; there the full keyboard opens on its digits. */
export function resolveKeyboardType(asked?: KeyboardTypeOptions): KeyboardTypeOptions | undefined {
  const isNewPad = Platform.OS === 'ios' && Platform.isPad && Number.parseInt(Platform.Version, 10) >= 26;
  return isNewPad && numeric.includes(asked) ? 'numbers-and-punctuation' : asked;
}
