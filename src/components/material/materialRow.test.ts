import { materialTypeOf, materialTypeText, skuText } from './materialKind';
import { isCounted, priceFacts, subtotalOf, totalAmountOf, totalQtyOf, withKeys } from './materialRow';

test.each([
  ['1.1', '3', 3.3, true],
  [' 2 ', '12.5', 25, true],
  ['2', 'abc', 0, true],
  ['2', undefined, 0, true],
  ['x', '3', 0, false],
  ['', '3', 0, false],
  ['0', '3', 0, false],
  ['-2', '3', -6, false],
])('quantity "%s" at price "%s" makes %d', (quantity, unitPrice, subtotal, counted) => {
  expect(subtotalOf({ quantity, unitPrice })).toBe(subtotal);
  expect(isCounted({ quantity })).toBe(counted);
  expect(isCounted({ quantity, isTicked: false })).toBe(false);
});

test('adds up what can be read, without the noise of binary fractions', () => {
  const rows = [
    { quantity: '0.1', unitPrice: '3' },
    { quantity: '0.2', unitPrice: '3' },
    { quantity: '1.2.3', unitPrice: '9' },
  ];
  expect([totalQtyOf(rows), totalAmountOf(rows)]).toEqual([0.3, 0.9]);
});

test('two rows about one thing have keys of their own, whatever stands between them', () => {
  const rows = withKeys([{ skuId: 7 }, { skuId: 8 }, { skuId: 7 }], ({ skuId }) => skuId);
  expect(rows.map(({ key }) => key)).toEqual(['7-0', '8-0', '7-1']);
});

test('the prices of what goes along stand under the names of the rows, two of one name beside each other', () => {
  const row = (colorName: string, quantity: string, unitPrice: string) => ({
    rowKey: '',
    materialName: '汗布',
    colorName,
    quantity,
    unitPrice,
  });
  expect(priceFacts([row('黑色', '5', '12'), row('红色', '', '9'), row('黑色', '1', '13')])).toEqual({
    '汗布 黑色 单价': '12 / 13',
  });
});

test.each([
  [1, 'FABRIC', '面料'],
  ['2', 'ACCESSORY', '辅料'],
  ['fabric', 'FABRIC', '面料'],
  [3, undefined, ''],
  [null, undefined, ''],
])('%s stands for %s', (value, type, text) => {
  expect([materialTypeOf(value), materialTypeText(value)]).toEqual([type, text]);
});

test.each([
  [{ colorName: '黑色', specification: '15mm' }, '黑色 / 15mm'],
  [{ colorCode: 'B2', spec: '15mm' }, 'B2 / 15mm'],
  [{ colorName: '', spec: '15mm' }, '15mm'],
  [{ colorName: null }, ''],
  [{ colorName: '', displayName: 'SKU-7' }, 'SKU-7'],
])('%j reads "%s"', (line, text) => expect(skuText(line)).toBe(text));
