import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';
import { openServer } from './testing.ts';

let server: Awaited<ReturnType<typeof openServer>>;

beforeEach(async () => {
  server = await openServer();
});
afterEach(() => server.close());

/** Calls that have to succeed. */
async function done(route: string, body?: object) {
  const { code, msg, data } = await server.call(route, body);
  assert.equal(code, 0, `${route}: ${msg}`);
  return data;
}

const refused = async (route: string, body?: object) => (await server.call(route, body)).msg;

/** Stock and statuses, which have to be as before once everything is voided. */
const state = () =>
  Promise.all([
    done('POST inventory/style-stocks/list?pageSize=5000', { onlyPositiveStock: true }),
    done('POST inventory/stocks/list?pageSize=5000', {}),
    done('POST api/v1/schedules/source-orders/styles/list?pageSize=100', {}),
    done('POST purchase/orders/list?pageSize=1', { status: 'COMPLETED' }),
    done('POST api/v1/production/orders/list?pageSize=1', { statuses: ['IN_PROGRESS'] }),
  ]);

interface Sku {
  id: number;
  colorId: number;
  sizeId: number;
  qty: number;
}

test('from sales lines to finished goods and back', async () => {
  const before = await state();
  const styleId = await server.idOf('style', 'K125');
  const lines = await done('POST api/v1/schedules/source-orders/lines/list', { styleId });
  const free = lines.rows.filter((line: { occupied: boolean }) => !line.occupied);
  const sourceItems = free.map((line: Record<string, number>) => ({ ...line, planQty: line.qty }));
  const schedule = await done('POST api/v1/schedules', { styleId, sourceItems });
  assert.equal(await refused('POST api/v1/schedules', { styleId, sourceItems }), '明细已被排产');

  const { productionOrderId } = await done(`POST api/v1/schedules/${schedule.id}/convert`, {});
  const path = `api/v1/production/orders/${productionOrderId}`;
  const orderNow = () => done(`GET ${path}`);
  const order = await orderNow();
  assert.deepEqual([order.status, order.totalQty], ['ORDERED', schedule.planQty]);

  const { rows: steps } = await done('POST api/v1/production/orders/list', { id: productionOrderId });
  const { processId } = steps[0].snapshotItems.at(-1);
  const remaining = () =>
    done(`POST api/v1/outsource/orders/default-qty?productionOrderId=${order.id}&processId=${processId}`, {});
  const skuItems = (await remaining()).rows.map((sku: Record<string, number>) => ({
    ...sku,
    sentQty: sku.remainingQty,
  }));
  const factoryId = await server.idOf('factory', 'JGC010');
  const terms = { factoryId, unitPrice: 3.5, skuItems };
  const outsource = await done('POST api/v1/outsource/orders/create', {
    productionOrderId,
    processId,
    ...terms,
  });
  assert.equal((await remaining()).rows[0].remainingQty, 0);
  const sent = () => done(`GET api/v1/outsource/orders/${outsource.id}`);

  const { ver, skuItems: sentLines } = await sent();
  const receipt = {
    ver,
    skuItems: sentLines.map((line: Sku & { sentQty: number }) => ({
      outsourceOrderSkuId: line.id,
      receivedQty: line.sentQty,
    })),
  };
  await done(`POST api/v1/outsource/orders/${outsource.id}/recover`, receipt);
  assert.equal((await server.call(`POST api/v1/outsource/orders/${outsource.id}/recover`, receipt)).code, -5);
  const back = await sent();
  assert.equal(back.status, 'COMPLETED');
  const cancelling = { ver: back.ver, voidReason: '改自产' };
  const cancel = `POST api/v1/outsource/orders/${outsource.id}/cancel`;
  assert.equal(await refused(cancel, cancelling), '已有接收记录，不能作废');
  const { rows: progress } = await done(`GET ${path}/process-progress/${processId}`);
  assert.equal(Number(progress[0].completedQty), order.skus[0].qty);

  const [warehouse] = (await done('GET mdm/inventories')).rows;
  const inbound = await done('POST api/v1/production/inbounds/create', {
    productionOrderId,
    warehouseId: warehouse.id,
    inboundUserId: order.merchandiserId,
    inboundDate: '2026-05-05',
    items: order.skus.map(({ colorId, sizeId, qty }: Sku) => ({ colorId, sizeId, inboundQty: qty })),
  });
  assert.equal((await orderNow()).inboundStatus, 'FULL_INBOUND');

  await done(`PUT api/v1/production/inbounds/${inbound.id}/void`, { ver: inbound.ver, reason: '数量有误' });
  const [{ id: recordId }] = back.recoveryRecords;
  await server.control(`PATCH records/recoveryRecord/${recordId}`, { status: 'VOIDED' });
  await done(cancel, cancelling);
  assert.equal((await orderNow()).status, 'ORDERED');
  const returned = await done(`POST api/v1/orders/${productionOrderId}/void`, {});
  assert.deepEqual([returned.status, returned.productionOrderId], ['PENDING_PRODUCTION_AGAIN', 0]);
  await done(`POST api/v1/schedules/${schedule.id}/void`, {});
  assert.deepEqual(await state(), before);
});

test('from a purchase to the cutting room, another warehouse and a count, and back', async () => {
  const before = await state();
  const productionOrderId = await server.idOf('productionOrder', 'SC0209');
  const orderPath = `api/v1/production/orders/${productionOrderId}`;
  const { items: draft } = await done(`GET ${orderPath}/material-purchase-draft?category=FABRIC`);
  const [byWeight, noRate] = draft;
  const { totalOrderCount } = await done('POST purchase/orders/batch-from-production', {
    sourceOrderId: productionOrderId,
    category: 'FABRIC',
    items: [byWeight, noRate].map(line => ({ ...line, quantity: 100 })),
  });
  assert.equal(totalOrderCount, 2);

  const { rows: orders } = await done('POST purchase/orders/list?pageSize=2', {});
  const order = await done(`GET purchase/orders/${orders[1].id}`);
  const { skuId } = byWeight;
  assert.equal(order.items[0].skuId, skuId);
  const stockOf = async () => {
    const { rows } = await done('POST inventory/stocks/list?pageSize=5000', { warehouseType: 'FABRIC' });
    return rows.find((row: { materialSkuId: number }) => row.materialSkuId === skuId).quantity;
  };
  const stock = await stockOf();
  const form = {
    purchaseOrderId: order.id,
    warehouseId: await server.idOf('warehouse', 'CK01'),
    items: [{ orderItemId: order.items[0].id, quantity: 40, unitPrice: 9 }],
  };
  const accessories = { ...form, warehouseId: await server.idOf('warehouse', 'CK04') };
  assert.equal(await refused('POST purchase/inbounds', accessories), '仓库类型与物料不符');
  const inbound = await done('POST purchase/inbounds', form);
  assert.equal(await stockOf(), stock + 120, 'three metres to the kilogram');
  const editing = { ver: order.ver, items: order.items };
  assert.equal(await refused(`PUT purchase/orders/update/${order.id}`, editing), '已有入库，不能修改');

  const [proposed] = await done(`GET api/v1/material-requisition/preview/${productionOrderId}?type=FABRIC`);
  assert.deepEqual([proposed.materialSkuId, proposed.quantity], [skuId, byWeight.quantity]);
  const factoryId = await server.idOf('factory', 'JGC001');
  const issue = (quantity: number) => ({
    warehouseId: form.warehouseId,
    factoryId,
    requisitionDate: '2026-05-05',
    items: [{ materialSkuId: skuId, quantity }],
  });
  const create = 'POST api/v1/material-requisition/create';
  const source = { productionOrderId, materialType: 'FABRIC' };
  assert.match(await refused(create, { ...source, ...issue(stock + 121) }), /^库存不足：/);
  const requisition = await done(create, { ...source, ...issue(stock + 120) });
  assert.equal(await stockOf(), 0);
  const update = `PUT api/v1/material-requisition/update/${requisition.id}`;
  const changed = await done(update, { ...issue(100), ver: requisition.ver });
  assert.equal((await done(`GET ${orderPath}`)).status, 'IN_PROGRESS');

  const factoryWarehouse = await server.idOf('warehouse', 'CK07');
  const transfer = await done('POST api/v1/inventory/transfer-out/create', {
    fromWarehouseId: form.warehouseId,
    toWarehouseId: factoryWarehouse,
    materialType: 1,
    items: [{ materialSkuId: skuId, quantity: 15 }],
  });
  const [{ id: transferOutDetailId }] = transfer.details;
  const received = await done('POST api/v1/inventory/transfer-in/receive', {
    transferOutId: transfer.id,
    transferOutVer: transfer.ver,
    details: [{ transferOutDetailId, quantity: 15 }],
  });
  assert.equal(await stockOf(), stock + 5);

  const plan = await done('POST inventory/stocktaking-plans', { warehouseId: form.warehouseId });
  const count = { planId: plan.id, items: [{ materialSkuId: skuId, bookQty: stock + 5, countQty: 100 }] };
  const orderIds = [];
  for (const _ of [1, 2]) orderIds.push((await done('POST inventory/stocktaking-orders', count)).id);
  await done(update, { ...issue(110), ver: changed.ver });
  const processing = { planId: plan.id, ver: plan.ver, scope: 1 };
  const process = await done('POST inventory/stocktaking-processes', processing);
  assert.equal(await stockOf(), 190, 'counted in two places, then ten handed out');
  const voidOrder = `PUT inventory/stocktaking-orders/${orderIds[0]}/void`;
  assert.equal(await refused(voidOrder, { ver: 1 }), '盘点单已处理');

  const revoke = `PUT inventory/stocktaking-processes/${process.id}/revoke`;
  await done(revoke, { ver: process.ver, revokeReason: '漏盘' });
  await done(voidOrder, { ver: 1 });
  await done(`POST api/v1/inventory/transfer-in/${received.id}/cancel`, {});
  await done(`POST api/v1/inventory/transfer-out/${transfer.id}/cancel`);
  await done(`POST api/v1/material-requisition/cancel/${requisition.id}`, {});
  await done(`PUT purchase/inbounds/${inbound.id}/void`);
  for (const { id } of orders) await done(`PUT purchase/orders/${id}/void`);
  assert.deepEqual(await state(), before);
});
