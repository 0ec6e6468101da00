import { initialOf } from './Avatar';
import { avatarColor } from './avatarColor';

test.each([
  ['', '#1677FF'],
  ['A', '#52C41A'],
  ['ABCDEFG', '#EB2F96'],
])('"%s" has the colour %s', (text, color) => expect(avatarColor(text)).toBe(color));

test.each([
  [[' amy ', 'S7'], 'A'],
  [['', 's7'], 'S'],
  [[null, undefined], '?'],
  [['𠮷田'], '𠮷'],
])('the initial of %j is %s', (names, initial) => expect(initialOf(names)).toBe(initial));
