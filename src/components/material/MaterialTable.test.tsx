import { fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { Keyboard } from 'react-native';
import { MaterialTable } from './MaterialTable';
import { isCounted, isLeftOut, type MaterialRow } from './materialRow';

const dismiss = jest.spyOn(Keyboard, 'dismiss');
const draws: Record<string, number> = {};

const units: Record<string, string> = { 黑色: '米', 红色: '米', 蓝色: '码' };

const rowOf = (colorName: string, quantity: string) => ({
  rowKey: colorName,
  materialId: 7,
  materialName: '汗布',
  colorName,
  unitName: units[colorName],
  quantity,
  unitPrice: '2',
  isTicked: true,
  // Whoever draws the row reads this.
  get note() {
    draws[colorName] = (draws[colorName] ?? 0) + 1;
    return '';
  },
});

async function showTable() {
  const rows: MaterialRow[] = ['黑色', '红色', '蓝色'].map(color =>
    observable(rowOf(color, '5'), { note: false }),
  );
  await render(<MaterialTable rows={rows} qtyTitle="采购数" hasPrices hasTicks hasTotals />);
  return rows;
}

const type = async (label: string, text: string) => {
  await fireEvent.press(screen.getByLabelText(label));
  await fireEvent(screen.getByLabelText(label), 'change', { nativeEvent: { text } });
};

test('rows that count in different units say which', async () => {
  await showTable();
  expect([screen.getAllByText('米').length, screen.getAllByText('码').length]).toEqual([2, 1]);
});

test('what is typed is kept as text and summed up, and redraws no other row', async () => {
  const rows = await showTable();
  const before = draws.红色;
  await type('汗布 黑色 采购数', '1.50');
  await type('汗布 黑色 单价', '-3');
  expect([rows[0].quantity, rows[0].unitPrice]).toEqual(['1.50', '-3']);
  expect(draws.红色).toBe(before);
  for (const sum of ['-4.5', '11.5', '¥ 15.5']) await screen.findByText(sum);
});

test('a row that is left out keeps its quantity and takes none; the tick above brings all back', async () => {
  const rows = await showTable();
  await fireEvent.press(screen.getByLabelText('汗布 黑色'));
  await fireEvent.press(screen.getByLabelText('汗布 黑色 采购数'));
  expect(screen.getByLabelText('汗布 黑色 采购数')).toBeDisabled();
  expect(rows.map(isCounted)).toEqual([false, true, true]);
  expect(rows[0].quantity).toBe('5');

  await fireEvent.press(screen.getByLabelText('全选'));
  expect(rows.map(isCounted)).toEqual([true, true, true]);
  await fireEvent.press(screen.getByLabelText('全选'));
  expect(rows.map(isCounted)).toEqual([false, false, false]);
});

test('the return key goes down a column, past what is left out, and ends below the last row', async () => {
  const rows = await showTable();
  await fireEvent.press(screen.getByLabelText('汗布 红色'));
  await type('汗布 黑色 采购数', '8');
  await fireEvent(screen.getByLabelText('汗布 黑色 采购数'), 'submitEditing');
  await fireEvent(screen.getByLabelText('汗布 蓝色 采购数'), 'change', { nativeEvent: { text: '0' } });
  expect(rows.map(({ quantity }) => quantity)).toEqual(['8', '5', '0']);
  expect(rows.map(isLeftOut)).toEqual([false, true, true]);
  await fireEvent(screen.getByLabelText('汗布 蓝色 采购数'), 'submitEditing');
  expect(dismiss).toHaveBeenCalledTimes(1);
});
