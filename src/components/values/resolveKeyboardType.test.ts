/*
 * Checks that numeric keyboards are swapped only on iPads from iOS 26 on.
 */
import { type KeyboardTypeOptions, Platform } from 'react-native';
import { resolveKeyboardType } from './resolveKeyboardType';

// Each row holds a label, whether it is an iPad, the version, the keyboard asked for and the one
// expected. Keyboards that are not numeric, and undefined, pass unchanged.
test.each<[string, boolean, string, KeyboardTypeOptions | undefined, KeyboardTypeOptions | undefined]>([
  ['a new iPad', true, '26.1', 'decimal-pad', 'numbers-and-punctuation'],
  ['a new iPad', true, '26.0', 'phone-pad', 'numbers-and-punctuation'],
  ['a new iPad', true, '26.0', 'default', 'default'],
  ['a new iPad', true, '26.0', undefined, undefined],
  ['an older iPad', true, '18.5', 'decimal-pad', 'decimal-pad'],
  ['a new iPhone', false, '26.0', 'decimal-pad', 'decimal-pad'],
])('on %s (%s, iOS %s) %s opens %s', (_, isPad, version, asked, opened) => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  // `configurable` allows the next row to define the property again.
  Object.defineProperty(Platform, 'isPad', { value: isPad, configurable: true });
  Object.defineProperty(Platform, 'Version', { value: version, configurable: true });
  expect(resolveKeyboardType(asked)).toBe(opened);
});
