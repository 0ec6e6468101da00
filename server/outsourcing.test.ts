import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { openServer } from './testing.ts';

let server: Awaited<ReturnType<typeof openServer>>;

before(async () => {
  server = await openServer();
});
afterEach(() => server.control('POST reset', {}));
after(() => server.close());

const orders = 'api/v1/outsource/orders';

async function detail(code: string) {
  const { data } = await server.call(`GET ${orders}/${await server.idOf('outsourceOrder', code)}`);
  return data;
}

interface Line {
  id: number;
  colorId: number;
  sizeId: number;
  sentQty: number;
  receivedQty: number;
}

test('an outsource order can change as long as nothing that happened contradicts it', async () => {
  const order = await detail('WX0030');
  const update = async (changes: object) => {
    const { ver, factoryId, unitPrice, skuItems } = await detail('WX0030');
    const form = { ver, factoryId, unitPrice, skuItems, ...changes };
    return (await server.call(`PUT ${orders}/${order.id}`, form)).msg;
  };
  assert.equal(await update({ skuItems: order.skuItems.slice(1) }), '外发数量不得小于已接收数');
  const more = order.skuItems.map((line: Line) => ({ ...line, sentQty: line.sentQty + 1 }));
  assert.equal(await update({ skuItems: more, remark: '加一件' }), '');
  const changed = await detail('WX0030');
  assert.deepEqual(
    changed.skuItems.map((line: Line) => [line.id, line.receivedQty]),
    order.skuItems.map((line: Line) => [line.id, line.receivedQty]),
  );

  await server.control(`PATCH records/outsourceOrder/${order.id}`, { paidBillNo: 'FK0009' });
  assert.equal(await update({ unitPrice: 99 }), '已付款，不可修改加工厂及金额');
  assert.equal(await update({ remark: '已付款' }), '');
});

test('material for the factory is bought from its suppliers, one order for each kind', async () => {
  const { productionOrderId, processId, factoryId, skuItems } = await detail('WX0066');
  const { data: bom } = await server.call(`GET api/v1/production/orders/${productionOrderId}/bom-snapshot`);
  const kinds = Object.groupBy(bom.items as { materialType: string }[], item => item.materialType);
  const materials = Object.values(kinds).flatMap(items => ({ ...items?.[0], quantity: 25 }));
  const form = { productionOrderId, processId, factoryId, skuItems, materials };
  assert.equal((await server.call(`POST ${orders}/create`, form)).msg, '');
  const { data } = await server.call('POST purchase/orders/list?pageSize=2', {});
  const bought = data.rows.map((row: Record<string, unknown>) => [
    ...[row.materialType, row.consignFactoryId, row.sourceOrderId, row.totalQty],
  ]);
  assert.deepEqual(bought.sort(), [
    ['ACCESSORY', factoryId, productionOrderId, 25],
    ['FABRIC', factoryId, productionOrderId, 25],
  ]);
});

test('goods that come back without an order bring their own, which sets the latest price', async () => {
  const { productionOrderId, processId, skuItems } = await detail('WX0066');
  const factoryId = await server.idOf('factory', 'JGC001');
  const latest = async () =>
    (await server.call(`GET ${orders}/latest-pricing?processId=${processId}&factoryId=${factoryId}`)).data;
  assert.equal(await latest(), undefined);
  const [{ colorId, sizeId }] = skuItems;
  await server.call(`POST ${orders}/recover-with-create`, {
    productionOrderId,
    processId,
    factoryId,
    items: [{ colorId, sizeId, plannedQty: 10, receivedQty: 8, unitPrice: 4.2 }],
  });
  const { orderCode, unitPrice } = await latest();
  assert.equal(unitPrice, 4.2);
  const { status, totalReceivedQty, recoveryRecords } = await detail(orderCode);
  assert.deepEqual([status, totalReceivedQty], ['PARTIAL_COMPLETED', 8]);
  const { data } = await server.call(`GET api/v1/outsource/recovery-records/${recoveryRecords[0].id}`);
  assert.deepEqual([data.recoveryDate, data.skuItems[0].colorId], ['2026-05-05', colorId]);
});
