import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openServer } from '../testing.ts';

let server: Awaited<ReturnType<typeof openServer>>;
let purchase: { supplierId: number; items: Record<string, unknown>[] };

before(async () => {
  server = await openServer();
  const [{ id: skuId }] = await server.control('GET records/sku');
  const supplierId = await server.idOf('supplier', 'GYS001');
  purchase = { supplierId, items: [{ skuId, quantity: 5, unitPrice: '2.5' }] };
});
after(() => server.close());

/** What is changed in the form, or in its line, and what the server says to it. */
const forms: [string, object, object, string][] = [
  ['a sound line', {}, {}, ''],
  ['a missing quantity', {}, { quantity: undefined }, '请填写采购数量'],
  ['an emptied quantity', {}, { quantity: '' }, '请填写采购数量'],
  ['a quantity of 0', {}, { quantity: 0 }, '采购数量必须大于0'],
  ['a negative quantity', {}, { quantity: -5 }, '采购数量不正确'],
  ['letters for a quantity', {}, { quantity: '5米' }, '采购数量不正确'],
  ['a negative price', {}, { unitPrice: -1 }, '单价不正确'],
  ['a price of 0', {}, { unitPrice: 0 }, ''],
  ['a material that does not exist', {}, { skuId: 1 }, '物料规格不存在或已删除'],
  ['a supplier that does not exist', { supplierId: 1 }, {}, '供应商不存在或已删除'],
  ['a text in place of lines', { items: 'x' }, {}, '采购明细不正确'],
  ['one line without its list', { items: {} }, {}, '采购明细不正确'],
  ['no lines', { items: [] }, {}, '请填写采购明细'],
  ['a day that does not exist', { planArrivalDate: '2026-02-30' }, {}, '日期不正确'],
  ['a day with a time', { planArrivalDate: '2026-02-28 08:00:00' }, {}, ''],
];

for (const [name, inForm, inLine, msg] of forms) {
  test(`a purchase with ${name} is ${msg ? 'refused' : 'taken'}`, async () => {
    const items = [purchase.items[0], { ...purchase.items[0], ...inLine }];
    assert.equal((await server.call('POST purchase/orders', { ...purchase, items, ...inForm })).msg, msg);
  });
}

test('misspelt names are marked in lines and in forms within forms, too', async () => {
  const [line] = purchase.items;
  const unknown = async (route: string, body: object) => {
    await server.control('DELETE log');
    await server.call(route, body);
    return (await server.control('GET log'))[0].unknownFields;
  };
  const { skuId } = line;
  assert.deepEqual(await unknown('POST purchase/orders', { ...purchase, items: [line, { skuId, qty: 5 }] }), [
    'items.qty',
  ]);
  const style = await server.idOf('style', 'K110');
  const save = `PUT product-center/dres-style/${style}/save`;
  assert.deepEqual(await unknown(save, { ver: 1, style: { code: 'K110', name: 'x', colourids: '1' } }), [
    'style.colourids',
  ]);
});

test('a count of 0 is right, below zero it is not', async () => {
  const warehouseId = await server.idOf('warehouse', 'CK02');
  const { data: plan } = await server.call('POST inventory/stocktaking-plans', { warehouseId });
  const count = async (countQty: number) => {
    const items = [{ materialSkuId: purchase.items[0].skuId, bookQty: -12.5, countQty }];
    return (await server.call('POST inventory/stocktaking-orders', { planId: plan.id, items })).msg;
  };
  assert.deepEqual([await count(0), await count(-1)], ['', '盘点数不正确']);
});
