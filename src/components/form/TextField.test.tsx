import { fireEvent, render, screen } from '@testing-library/react-native';
import { moveCaretToEnd } from '@/platform/caret';
import { RightAlignedTextInput } from './RightAlignedTextInput';
import { TextField } from './TextField';

jest.mock('@/platform/caret', () => ({
  ...jest.requireActual<object>('@/platform/caret'),
  moveCaretToEnd: jest.fn(),
}));

test.each([
  ['四面弹力', '四面弹'],
  ['四面𠮷', '四面'],
  ['四𠮷', '四𠮷'],
])('of "%s" the owner of a field for three characters gets "%s"', async (typed, taken) => {
  const take = jest.fn();
  await render(<TextField maxLength={3} onChangeText={take} aria-label="名称" />);
  await fireEvent.changeText(screen.getByLabelText('名称'), typed);
  expect(take).toHaveBeenCalledWith(taken);
});

test.each([
  ['goes on after its last character', false, 1],
  ['takes the place of what it selects', true, 0],
])('typing in a field %s', async (_, selectTextOnFocus, moves) => {
  jest.mocked(moveCaretToEnd).mockClear();
  await render(<RightAlignedTextInput value="1" aria-label="数量" {...{ selectTextOnFocus }} />);
  await fireEvent(screen.getByLabelText('数量'), 'focus');
  expect(moveCaretToEnd).toHaveBeenCalledTimes(moves);
});
