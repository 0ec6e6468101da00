/*
 * Checks the limit of a text field through an owner that stores what it is told, comparing what is
 * held with what is shown, before and after the field is left. A second test checks when the
 * right-aligned field moves the caret.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { RightAlignedTextInput } from './RightAlignedTextInput';
import { TextField } from './TextField';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outside variables only if
 * their names begin with "mock".
 */
const mockMoveToEnd = jest.fn();
jest.mock('@/platform/caret', () => ({
  ...jest.requireActual<object>('@/platform/caret'),
  goingOnAtEnd: () => ({ onFocus: mockMoveToEnd }),
}));

/** Holds a name of three characters, or an older one that is longer. */
function Owner({ held, take }: { held: string; take: (value: string) => void }) {
  const [value, setValue] = useState(held);
  // Called while rendering, so the last call tells the value that the owner now holds.
  take(value);
  return <TextField maxLength={3} value={value} onChangeText={setValue} aria-label="名称" />;
}

// Lengths count UTF-16 units, and "𠮷" takes two: "四𠮷" just fits in three, while "四面𠮷" would need
// four and loses the whole character instead of half of it. In "19872" the inserted "987" is cut
// to "9", and the old "2" stays.
test.each<[held: string, typed: string, taken: string, shown: string]>([
  ['', '四面弹力', '四面弹', '四面弹'],
  ['', '四面𠮷', '四面', '四面'],
  ['', '四𠮷', '四𠮷', '四𠮷'],
  ['123', '1234', '123', '123'],
  // Typed in the middle, pasted in the middle, and into a record that is longer than new ones.
  ['123', '1923', '123', '123'],
  ['12', '19872', '192', '192'],
  ['12345', '1245', '1245', '1245'],
  ['12345', '123456', '12345', '12345'],
  // Pinyin on its way to a word.
  ['四面', '四面tan', '四面t', '四面tan'],
])('"%s" becomes "%s" in a field for three characters: it holds "%s" and shows "%s"', async (...texts) => {
  const [held, typed, taken, shown] = texts;
  const take = jest.fn();
  await render(<Owner held={held} take={take} />);
  const field = screen.getByLabelText('名称');
  await fireEvent.changeText(field, typed);
  expect(take).toHaveBeenLastCalledWith(taken);
  expect(field).toHaveDisplayValue(shown);
  await fireEvent(field, 'blur');
  expect(field).toHaveDisplayValue(taken);
});

test.each([
  ['goes on after its last character', false, 1],
  ['takes the place of what it selects', true, 0],
])('typing in a field %s', async (_, selectTextOnFocus, moves) => {
  // Both cases share the mock, so calls from the first would count in the second.
  mockMoveToEnd.mockClear();
  await render(<RightAlignedTextInput value="1" aria-label="数量" selectTextOnFocus={selectTextOnFocus} />);
  await fireEvent(screen.getByLabelText('数量'), 'focus');
  expect(mockMoveToEnd).toHaveBeenCalledTimes(moves);
});
