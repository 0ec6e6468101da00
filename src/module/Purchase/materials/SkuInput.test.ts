import { ProductCenterApi } from '@/api/ProductCenterApi';
import { container, Opened } from '@/app/storeContainer';
import { fakeServer } from '@/services/fakeServer';
import { MaterialGridPickerScreenStore } from './MaterialGridPickerScreenStore';
import { type MaterialSkuInputOptions, SkuInput } from './SkuInput';

const settled = () => new Promise(done => setTimeout(done));
const material = { id: 7, code: 'F-7', name: '汗布', purchaseUnitName: '包', usageUnitName: '个' };
const skus = [
  { id: 1, colorCode: 'N01', colorName: '黑色', price: 12.5 },
  { id: 2, colorCode: 'K-021' },
  { id: 3, price: 0 },
];

async function openInput(
  options: Partial<MaterialSkuInputOptions> = {},
  reply: object = { code: 0, data: { skus } },
) {
  fakeServer(reply);
  const input = new SkuInput(container.resolve(ProductCenterApi), {
    kind: 'FABRIC',
    material,
    onConfirm() {},
    ...options,
  });
  input.skus.open();
  await settled();
  return input;
}

const openPicker = () =>
  new MaterialGridPickerScreenStore(container.resolve(ProductCenterApi), new Opened({}));

function enter(input: SkuInput, ...quantities: string[]) {
  for (const [at, quantity] of quantities.entries()) input.rows[at].quantity = quantity;
}

test.each([
  ['a purchase', false, '黑', '包', ['2']],
  ['a count, where an empty shelf counts', true, 'n01', '个', ['0', '2']],
])(
  'hands back the quantities of %s, those that the search hides included',
  async (_, isCount, sought, unit, handedBack) => {
    const input = await openInput({ isCount });
    enter(input, '0', '2', '-1');
    input.search.setKeyword(sought);
    input.search.searchSoon();
    expect(input.shownRows.map(({ displayName, unitName }) => [displayName, unitName])).toEqual([
      ['黑色', unit],
    ]);
    expect(input.chosen.map(({ quantity }) => quantity)).toEqual(handedBack);
  },
);

test('brings back what was entered before: an emptied price stays empty', async () => {
  const initialRows = [{ skuId: 1, quantity: '4', unitPrice: '' }];
  const input = await openInput({ initialRows });
  expect(
    input.rows.map(({ displayName, quantity, unitPrice }) => [displayName, quantity, unitPrice]),
  ).toEqual([
    ['黑色', '4', ''],
    ['K-021', '', ''],
    ['SKU-3', '', '0'],
  ]);
});

test('has nothing to hand back, nor to lose, until the colours are there', async () => {
  const initialRows = [{ skuId: 1, quantity: '4', unitPrice: '' }];
  const input = await openInput({ initialRows }, { code: 1, msg: '' });
  expect([input.isReady, input.isTouched, input.skus.loading.error]).toEqual([false, false, '加载色号失败']);
});

test('a reply without materials does not say that there are none', async () => {
  fakeServer({ code: 0 });
  const picker = openPicker();
  picker.list.open();
  await settled();
  expect(picker.list.loading.error).toBe('加载失败');
});

test('the picker keeps what other searches had found, and gives it away once', async () => {
  fakeServer(
    { code: 0, data: { rows: [{ id: 52 }, { id: 7 }], count: 2 } },
    { code: 0, data: { rows: [], count: 0 } },
  );
  const picker = openPicker();
  picker.list.open();
  await settled();
  const sku = (skuId: number, quantity: string) => ({ skuId, quantity, unitPrice: '' });
  picker.choose(52, [sku(3, '1.5'), sku(1, '2')]);
  picker.choose(7, [sku(9, '1')]);
  picker.list.setKeyword('x');
  picker.list.reload();
  await settled();
  expect([picker.list.rows.length, picker.count, picker.qtyOf(52)]).toEqual([0, 3, 3.5]);
  expect(picker.takeResult()?.items.map(({ material, sku }) => [material.id, sku.skuId])).toEqual([
    [7, 9],
    [52, 3],
    [52, 1],
  ]);
  expect(picker.takeResult()).toBeUndefined();
});
