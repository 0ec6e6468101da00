import { fireEvent, render, screen } from '@testing-library/react-native';
import { TextField } from './TextField';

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
