import { fireEvent, render, screen } from '@testing-library/react-native';
import { QtyGrid } from './QtyGrid';

test('a cell is a text field for as long as somebody types in it', async () => {
  const onChange = jest.fn();
  const [rows, columns] = [[{ id: 1, name: '正黄' }], [{ id: 2, name: 'XS' }]];
  await render(<QtyGrid rows={rows} columns={columns} qty={{ '1_2': 7 }} onChange={onChange} />);
  const cell = () => screen.getByLabelText('正黄 XS');
  expect(cell()).toHaveAccessibilityValue({ text: '7' });
  await fireEvent.press(cell());
  expect(cell()).toHaveDisplayValue('7');
  await fireEvent(cell(), 'change', { nativeEvent: { text: '12' } });
  expect(onChange).toHaveBeenCalledWith(1, 2, 12);
  await fireEvent(cell(), 'blur');
  expect(cell()).toHaveAccessibilityValue({ text: '7' });
});
