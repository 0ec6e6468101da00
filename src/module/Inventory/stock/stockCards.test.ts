/*
 * Pins how stock rows become cards, totals, texts and a table of colours and sizes. The tests
 * build short rows with a helper and state only the fields that matter to them.
 */
import type { InventoryStock } from '@/api/InventoryApi';
import {
  colorSizeMatrix,
  formatQuantity,
  groupSkusToCards,
  totalGroupCount,
  totalQuantities,
} from './stockCards';

/**
 * `more` is spread last, so it can overwrite a default even with undefined; that is how a row
 * without a warehouse id comes about.
 */
const row = (materialCode: string, quantity: number | null, more: Partial<InventoryStock> = {}) =>
  ({ warehouseId: 12, materialCode, quantity, unitName: '米', ...more }) as InventoryStock;

const cardsOf = (...rows: InventoryStock[]) =>
  groupSkusToCards(rows, '件').map(({ groupKey, totalQuantity, unitName }) => [
    groupKey,
    totalQuantity,
    unitName,
  ]);

// The two A rows merge although B stands between them, and 0.1 + 0.2 must read 0.3, where plain
// addition gives 0.30000000000000004. Without an id the warehouse name heads the key, and without
// either a 0 does. A null quantity counts as 0.
test('each material of each warehouse has one card, where its first row stands', () => {
  const elsewhere = row('A', 4, { warehouseId: 7 });
  const byName = row('A', 6, { warehouseId: undefined, warehouseName: '面料二仓' });
  const nameless = row('', null, { warehouseId: undefined, materialCode: undefined, unitName: '' });
  expect(cardsOf(row('A', 0.1), row('B', 5), row('A', 0.2), elsewhere, byName, nameless, nameless)).toEqual([
    ['12-A', 0.3, '米'],
    ['12-B', 5, '米'],
    ['7-A', 4, '米'],
    ['面料二仓-A', 6, '米'],
    ['0-', 0, '件'],
  ]);
});

// Each case gives a title, the server's sum, the expected quantities by unit and the expected
// count. An empty sum is an answer and yields no quantities, whereas a missing one falls back to
// the cards. The count falls back whenever it is not a number, so the text `7` leads to 3,
// although the quantity `30` is accepted as text.
test.each<[string, Parameters<typeof totalQuantities>[1], [string, number][], number]>([
  [
    'those of the server',
    { 米: 120.5, 件: '30' as never, __groupCount: 7 },
    [
      ['米', 120.5],
      ['件', 30],
    ],
    7,
  ],
  ['nothing, when the server says so', {}, [], 3],
  ['a count that is no number', { __groupCount: '7' as never }, [], 3],
  [
    'those of the cards, without any',
    undefined,
    [
      ['米', 0.3],
      ['个', 2],
    ],
    3,
  ],
])('totals are %s', (_, sum, quantities, count) => {
  // Makes three cards, so a count of 3 can only come from them and 7 only from the server. Equal
  // units add up across cards; 个 stays apart.
  const cards = groupSkusToCards([row('A', 0.1), row('B', 0.2), row('C', 2, { unitName: '个' })]);
  expect(totalQuantities(cards, sum).map(({ unitName, quantity }) => [unitName, quantity])).toEqual(
    quantities,
  );
  expect(totalGroupCount(cards, sum)).toBe(count);
});

// At most two decimals are kept. Exact halves go away from zero, as with 0.125, but 2.675 is held
// in binary as slightly less and so becomes 2.67. A tiny negative must not read `-0`.
test.each([
  [12, '12'],
  [12.5, '12.5'],
  [0.125, '0.13'],
  [-0.125, '-0.13'],
  [2.675, '2.67'],
  [10.999, '11'],
  [-1e-10, '0'],
  [null, '0'],
])('%s reads %s', (quantity, text) => expect(formatQuantity(quantity)).toBe(text));

// M comes before S because names are sorted as text, not by size. The green row has no `spec`: it
// keeps its line but adds no column, and its 9 appears nowhere. Negative stock is shown as it is.
test('a style is laid out by colour and size, both in the order of the language', () => {
  const { colors, sizes, quantity } = colorSizeMatrix([
    row('K', 3, { colorName: 'red', spec: 'S' }),
    row('K', 2, { colorName: 'red', spec: 'M' }),
    row('K', -5, { colorName: 'blue', spec: 'S' }),
    row('K', 9, { colorName: 'green' }),
  ]);
  expect(colors.map(color => [color, ...sizes.map(size => quantity(color, size))])).toEqual([
    ['blue', 0, -5],
    ['green', 0, 0],
    ['red', 2, 3],
  ]);
  expect(sizes).toEqual(['M', 'S']);
});
