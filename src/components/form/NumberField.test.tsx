/*
 * Tests `NumberField` inside a small owner that holds its value, so what is stored comes back as
 * the next `value`. Change and blur events are fired at the input, then the stored calls and the
 * displayed text are compared.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { NumberField } from './NumberField';

type FieldProps = { first: string | number; onStore: (value: unknown) => void; decimals?: number };

/** A price that is kept as a number, or a quantity that is kept as typed. */
function Field({ first, onStore, decimals }: FieldProps) {
  const [value, setValue] = useState<string | number | undefined>(first);
  const store = (next: string | number | undefined) => {
    setValue(next);
    onStore(next);
  };
  // The type of `first` decides the callback: an owner starting with '5' gets text, one starting
  // with 5 gets a number.
  const change = typeof first === 'string' ? { onChangeText: store } : { onChangeNumber: store };
  return <NumberField aria-label="数" value={value} decimals={decimals} {...change} />;
}

test.each<[first: string | number, typed: string, stored: unknown, left: string]>([
  [5, 'abc', undefined, '5'],
  [5, '-', undefined, '5'],
  [5, '-3', -3, '-3'],
  [5, '1２。5', 12.5, '12.5'],
  [5, '', undefined, ''],
  ['5', 'abc', undefined, '5'],
  ['5', '-1', '-1', '-1'],
  ['5', '-', '-', '-'],
  ['0', '07', '7', '7'],
])('a field with %j in which "%s" is typed stores %j and shows "%s"', async (first, typed, stored, left) => {
  const onStore = jest.fn();
  await render(<Field first={first} onStore={onStore} />);
  const field = screen.getByLabelText('数');
  await fireEvent(field, 'change', { nativeEvent: { text: typed } });
  await fireEvent(field, 'blur');
  // Undefined after typed text means no call at all; after an emptied field it means one call with
  // undefined. Leaving the field adds none.
  expect(onStore.mock.calls).toEqual(stored === undefined && typed ? [] : [[stored]]);
  expect(field).toHaveDisplayValue(left);
});

test('a price is rounded when its field is left, never while it is typed, and only if it was', async () => {
  const onStore = jest.fn();
  await render(<Field first="0.125" onStore={onStore} decimals={2} />);
  const field = screen.getByLabelText('数');
  // Nothing was typed yet, so 0.125 keeps its third decimal.
  await fireEvent(field, 'blur');
  expect(field).toHaveDisplayValue('0.125');
  for (const text of ['0.39', '0.397', '0.3975']) {
    await fireEvent(field, 'change', { nativeEvent: { text } });
    expect(field).toHaveDisplayValue(text);
  }
  // 0.3975 becomes 0.4 at two decimals, stored as '0.4' without a trailing zero.
  await fireEvent(field, 'blur');
  expect(field).toHaveDisplayValue('0.4');
  expect(onStore).toHaveBeenLastCalledWith('0.4');
});
