import { haveArrived } from '@/components/editor/openLines';
import { openRows } from '@/components/material/materialRow';
import { batchOf, ordersOf, type PurchaseDraftRow, rowsOfDraft } from './purchaseDraft';

const line = { materialId: 1, skuId: 2, quantity: 100, purchasedQty: 40, conversionRate: 3 };

test.each([
  ['usage units are converted', {}, ['20', true, 'BOM 需 33.33 · 已采购 13.33', '剩 20']],
  [
    'what the server leaves out is worked out, and not called by the name of another unit',
    { remainingQty: '', purchaseUnitName: '', usageUnitName: '米' },
    ['20', true, 'BOM 需 33.33 · 已采购 13.33', '剩 20'],
  ],
  ['what is covered can be bought by hand', { remainingQty: 0 }, ['33.33', false, undefined, '剩 0']],
  ['more than needed was bought', { remainingQty: -6 }, ['33.33', false, undefined, '剩 -2']],
  ['a rate of 0 is none', { conversionRate: 0 }, ['60', true, 'BOM 需 100 · 已采购 40', '剩 60']],
  ['a rate below 0 is none', { conversionRate: -3 }, ['60', true, undefined, undefined]],
  ['nothing is needed', { quantity: 0, purchasedQty: 0 }, ['', false, 'BOM 需 - · 已采购 0', '剩 0']],
])('%s', (_, fields, [quantity, isTicked, note = expect.anything(), lack = expect.anything()]) => {
  expect(rowsOfDraft([{ ...line, ...fields }], 'FABRIC')).toEqual([
    expect.objectContaining({ key: '2-0', quantity, isTicked, note, lack }),
  ]);
});

test.each([
  [100, 160, true],
  [100, 100, false],
  [70, 130, true],
  // A colleague has bought what was lacking.
  [70, 100, false],
])(
  '60 more than the %i that were bought of 100 have been stored where it is %i by now: %s',
  (before, now, isStored) => {
    const draftAfter = (purchasedQty: number) => rowsOfDraft([{ ...line, purchasedQty }], 'FABRIC');
    const entered = draftAfter(before).map(row => ({ ...row, isTicked: true, quantity: '20' }));
    const linesAfter = (purchasedQty: number) => openRows(entered, draftAfter(purchasedQty));
    expect(haveArrived(linesAfter(before), linesAfter(now))).toBe(isStored);
  },
);

const row = (supplierId: number | undefined, quantity: string, unitPrice = '2', isTicked = true) =>
  ({
    supplierId,
    supplierName: supplierId && `S${supplierId}`,
    quantity,
    unitPrice,
    isTicked,
  }) as PurchaseDraftRow;

test('each supplier gets an order of the lines that are chosen; a price that is no number costs nothing', () => {
  const rows = [
    row(12, '1'),
    row(undefined, '2'),
    row(7, '3', 'x'),
    row(12, '4', ''),
    row(9, '.'),
    row(8, '5', '1', false),
  ];
  expect(ordersOf(rows)).toEqual([
    { supplierId: 7, name: 'S7', count: 1, amount: 0 },
    { supplierId: 12, name: 'S12', count: 2, amount: 2 },
    { supplierId: undefined, name: '未配置', count: 1, amount: 4 },
  ]);
  const { items } = batchOf({ sourceOrderId: 5, category: 'FABRIC' }, rows);
  expect(items.map(({ quantity, unitPrice }) => [quantity, unitPrice])).toEqual([
    [1, 2],
    [2, 2],
    [3, null],
    [4, undefined],
  ]);
});
