/*
 * Checks through the server's routes that the sample data has the cases it promises, such as
 * shared bundles, finished purchases and plans to be counted. One server is opened before the
 * tests and closed after them, so they all work on the same data. The helpers fetch a whole list,
 * or a single record by its code.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openServer } from './testing.ts';

let server: Awaited<ReturnType<typeof openServer>>;

before(async () => {
  server = await openServer();
});
after(() => server.close());

/** Every row of a list. */
async function rows<T = Record<string, unknown>>(route: string, body: object = {}) {
  // The large page puts the whole list in one answer, as long as it has no more than 2000 rows.
  const { data } = await server.call(`POST ${route}?pageSize=2000`, body);
  return data.rows as T[];
}
const detail = async (path: string, table: string, code: string) =>
  (await server.call(`GET ${path}/${await server.idOf(table, code)}`)).data;

test('work of this month shares bundles, was cancelled or is paid', async () => {
  const works = await rows('api/v1/work-orders/list', { receiveTimeStart: '2026-05-01' });
  const same = ['assigneeName', 'ticketCode', 'processName', 'unitPrice'];
  // A card is the work orders that agree in worker, bundle, process and price; their states are
  // joined in list order, the newest order first.
  const cards = Object.values(Object.groupBy(works, work => same.map(field => work[field]).join()));
  const states = cards.map(card => card?.map(({ status }) => status).join());
  // The whole string is compared, so a card of three orders would not match.
  assert.ok(states.includes('IN_PROGRESS,IN_PROGRESS'), 'one card');
  assert.ok(states.includes('COMPLETED,IN_PROGRESS'), 'two cards');
  assert.ok(works.some(({ status }) => status === 'CANCELLED'));
  assert.ok(works.some(({ settled }) => settled));
});

test('thirty open orders have pieces that can be taken in', async () => {
  const open = await rows<{ id: number }>('api/v1/production/orders/list', { statuses: ['IN_PROGRESS'] });
  const orders = await Promise.all(open.map(({ id }) => server.call(`GET api/v1/production/orders/${id}`)));
  // An order is ready when at least one SKU has more pieces through its last process than were
  // taken in.
  const ready = orders.filter(({ data }) =>
    data.skus.some((sku: Record<string, number>) => sku.lastProcessCompletedQty > sku.inboundedQty),
  );
  assert.ok(ready.length >= 30, `${ready.length}`);
});

test('a bundle that was cut has its first step behind it', async () => {
  const ticket = await detail('api/v1/fei-tickets', 'ticket', 'FP0001');
  const { status, completedQty } = ticket.processes[0];
  assert.deepEqual([status, completedQty], ['COMPLETED', ticket.quantity]);
});

test('the newest twenty purchases have come in, the last one in two deliveries', async () => {
  // One more than twenty, so that the last entry shows where the finished ones end.
  const newest = (await rows<{ id: number; status: string }>('purchase/orders/list')).slice(0, 21);
  const states = newest.map(({ status }) => status === 'COMPLETED');
  assert.deepEqual(states, [...Array(20).fill(true), false]);
  assert.equal((await rows('purchase/inbounds/list', { purchaseOrderId: newest[0].id })).length, 2);
});

test('a removed colour, one colour in two sizes, and yarn by the gram', async () => {
  const { disabledSkus } = await detail('product-center/fabric', 'fabric', 'F-7');
  assert.equal(disabledSkus.length, 1);
  const { skus } = await detail('product-center/accessory', 'accessory', 'FL-3');
  const colours = skus.map(({ color }: { color?: string }) => color);
  // A set drops repeated colours, so it is smaller than the list only if two SKUs share one.
  assert.ok(new Set(colours).size < colours.length);
  assert.equal((await detail('product-center/fabric', 'fabric', 'F-18')).usageUnitLabel, '克');
});

test('today fabric and accessories are counted, once in fifty lines', async () => {
  const plans = await rows<{ materialType: number; status: number }>('inventory/stocktaking-plans/list');
  // The newest plan comes first, so this is the seeding order backwards: status 2 for the plans
  // that have count orders, 1 for those that wait.
  const newest = plans.slice(0, 4).map(({ materialType, status }) => [materialType, status]);
  assert.deepEqual(newest, [
    [1, 2],
    [2, 2],
    [1, 1],
    [2, 1],
  ]);
  // The count of fifty lines was seeded last and so heads the list.
  const [{ id }] = await rows<{ id: number }>('inventory/stocktaking-orders/list');
  assert.equal((await server.call(`GET inventory/stocktaking-orders/${id}`)).data.items.length, 50);
});

/** What mustn't happen in a warehouse. */
test('fabric stays out of accessory warehouses, and cancelled orders get nothing', async () => {
  const [fabrics, accessories, others] = await Promise.all(
    ['CK01', 'CK04', 'CK02'].map(code => server.idOf('warehouse', code)),
  );
  // Takes a SKU with stock in the sending warehouse, so that a shortage can't be what stops the
  // transfer.
  const [{ materialSkuId }] = await rows('inventory/stocks/list', {
    warehouseId: fabrics,
    onlyPositiveStock: true,
  });
  const items = [{ materialSkuId, quantity: 1 }];
  const send = async (toWarehouseId: number) => {
    const form = { fromWarehouseId: fabrics, toWarehouseId, materialType: 1, items };
    return (await server.call('POST api/v1/inventory/transfer-out/create', form)).msg;
  };
  // The empty message is the answer to a transfer that was accepted.
  assert.deepEqual([await send(accessories), await send(others)], ['仓库类型与物料不符', '']);

  const [cancelled] = await rows('api/v1/production/orders/list', { statuses: ['CANCELLED'] });
  const requisition = {
    productionOrderId: cancelled.id,
    materialType: 'FABRIC',
    warehouseId: fabrics,
    items,
    factoryId: await server.idOf('factory', 'JGC001'),
    requisitionDate: '2026-05-05',
  };
  const { msg } = await server.call('POST api/v1/material-requisition/create', requisition);
  assert.equal(msg, '生产单已作废，不能领料');
});
