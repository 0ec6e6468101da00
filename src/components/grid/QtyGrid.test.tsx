import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { QtyMatrix } from '@/components/values/QtyMatrix';
import { QtyGrid } from './QtyGrid';
import type { QtyGridProps } from './QtyGridProps';

function Grid({ onChange, ...props }: Partial<QtyGridProps>) {
  const [qty, setQty] = useState<QtyMatrix>({ '1_2': 7 });
  return (
    <QtyGrid
      rows={[{ id: 1, name: '正黄' }]}
      columns={[{ id: 2, name: 'XS' }]}
      qty={qty}
      onChange={(rowId, columnId, typed) => {
        setQty({ [`${rowId}_${columnId}`]: typed ?? 0 });
        onChange?.(rowId, columnId, typed);
      }}
      {...props}
    />
  );
}

const cell = () => screen.getByLabelText('正黄 XS');

test.each<[typed: string, stored: number, left: string, grid: Partial<QtyGridProps>]>([
  ['12', 12, '12', {}],
  ['12.5', 12, '12', {}],
  ['12.5', 12.5, '12.5', { takesFractions: true }],
  ['90', 50, '50', { maximums: { '1_2': 50 } }],
])(
  'a cell with 7 in which "%s" is typed stores %d and then reads "%s"',
  async (typed, stored, left, grid) => {
    const onChange = jest.fn();
    await render(<Grid {...grid} onChange={onChange} />);
    await fireEvent.press(cell());
    expect(cell()).toHaveDisplayValue('7');
    await fireEvent(cell(), 'change', { nativeEvent: { text: typed } });
    expect(cell()).toHaveDisplayValue(typed);
    expect(onChange).toHaveBeenCalledWith(1, 2, stored);
    await fireEvent(cell(), 'blur');
    expect(cell()).toHaveAccessibilityValue({ text: left });
  },
);

test.each(['abc', '-3', '.'])('"%s" changes no quantity', async typed => {
  const onChange = jest.fn();
  await render(<Grid onChange={onChange} />);
  await fireEvent.press(cell());
  await fireEvent(cell(), 'change', { nativeEvent: { text: typed } });
  await fireEvent(cell(), 'blur');
  expect(onChange).not.toHaveBeenCalled();
  expect(cell()).toHaveAccessibilityValue({ text: '7' });
});

test('a framed grid takes what is expected, and tells it when the cell is left', async () => {
  const onChange = jest.fn();
  const columns = [
    { id: 2, name: 'XS' },
    { id: 3, name: 'S' },
  ];
  await render(<Grid isFramed columns={columns} hints={{ '1_2': 9 }} onChange={onChange} />);
  await fireEvent.press(cell());
  await fireEvent(cell(), 'change', { nativeEvent: { text: '12' } });
  expect(onChange).not.toHaveBeenCalled();
  await fireEvent(cell(), 'blur');
  expect(onChange.mock.calls).toEqual([[1, 2, 12]]);
  await fireEvent.press(screen.getByLabelText('正黄 S'));
  expect(screen.queryByDisplayValue('')).toBeNull();
});
