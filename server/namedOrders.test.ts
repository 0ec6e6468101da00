/*
 * Checks records with fixed codes, each in some unusual state: fields that are missing, a rate of
 * zero, more received than planned. One server is shared by all tests and closed at the end.
 * Production orders are found in their list by keyword or read by id, and further records are read
 * by the id that belongs to their code. Several checks tell an absent field from an empty one, so
 * that difference must survive in the answers.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openServer } from './testing.ts';

let server: Awaited<ReturnType<typeof openServer>>;

before(async () => {
  server = await openServer();
});
after(() => server.close());

/** A production order as its list has it. */
async function row(orderCode: string) {
  const { data } = await server.call('POST api/v1/production/orders/list', { keyword: orderCode });
  // The first hit is taken for the order, so the keyword should match that order alone.
  return data.rows[0];
}

const detail = async (path: string, table: string, code: string) =>
  (await server.call(`GET ${path}/${await server.idOf(table, code)}`)).data;
const order = (code: string) => detail('api/v1/production/orders', 'productionOrder', code);

test('production orders SC0201 to SC0208 are as odd as they should be', async () => {
  assert.equal((await order('SC0201')).skus.length, 12 * 18);

  const bare = await row('SC0202');
  assert.equal(bare.ver, 0);
  // The in operator finds a key even when its value is null, so these fields must be left out
  // altogether.
  assert.deepEqual(
    ['factoryId', 'customerId', 'purchaserId', 'planDeliveryDate', 'remark'].filter(field => field in bare),
    [],
  );
  assert.deepEqual([bare.materialItems, bare.processRouteItems, bare.status], [[], [], 'ORDERED']);

  const urgent = await row('SC0203');
  assert.deepEqual([urgent.isUrgent, urgent.inboundStatus], [1, 'PARTIAL_INBOUND']);
  assert.ok(urgent.snapshotItems.some((step: { parentProcessName?: string }) => step.parentProcessName));
  const { data: consigned } = await server.call(
    'POST api/v1/purchase/consign-orders/summary-by-prod-orders',
    [urgent.id, bare.id],
  );
  // Both orders are asked for, but the bare one gets no entry at all. Keys of an object are
  // strings, hence the conversion of the id.
  assert.deepEqual(Object.keys(consigned), [String(urgent.id)]);
  assert.deepEqual(consigned[urgent.id].batchesByType.FABRIC, [
    { plannedQty: 100, receivedQty: 30 },
    { plannedQty: 40, receivedQty: 0 },
  ]);

  const { fabricPreprocessList, fabricProcessOrders } = await row('SC0204');
  assert.equal(fabricPreprocessList.length, 2);
  assert.deepEqual(
    fabricProcessOrders.map((sent: { status: string }) => sent.status),
    ['PARTIAL_COMPLETED'],
  );

  // Two different cases: SC0205 has an empty list of steps, while SC0206 lacks the field and has
  // only its process route.
  assert.deepEqual((await row('SC0205')).snapshotItems, []);
  const withoutSteps = await row('SC0206');
  assert.ok(!('snapshotItems' in withoutSteps) && withoutSteps.processRouteItems.length > 0);
  const { inboundQty, totalQty, inboundStatus } = await row('SC0208');
  // More than the total still counts as full.
  assert.ok(inboundQty > totalQty);
  assert.equal(inboundStatus, 'FULL_INBOUND');
});

test('two factories share a step of SC0207, with outsource orders in every state', async () => {
  const { id, processMetrics, snapshotItems } = await row('SC0207');
  const { processId, processName } = snapshotItems[1];
  const { data } = await server.call('POST api/v1/outsource/orders/list', {
    productionOrderId: id,
    processId,
  });
  const sent = data.rows as { status: string; factoryId: number }[];
  // Sorted, so that the order of the list doesn't matter; each of the four states must occur
  // exactly once.
  assert.deepEqual(sent.map(({ status }) => status).sort(), [
    'CANCELLED',
    'COMPLETED',
    'OUTSOURCED',
    'PARTIAL_COMPLETED',
  ]);
  assert.equal(new Set(sent.map(({ factoryId }) => factoryId)).size, 2);
  // The same figures have to be found under the process id alone and under the longer key with the
  // name.
  assert.deepEqual(processMetrics[processId], processMetrics[`${processId}-2-${processName}`]);
  assert.ok(!('inProgressQty' in processMetrics[processId]), 'nothing was cut');
});

test('the purchase draft of SC0209 has lines of each sort', async () => {
  const path = `api/v1/production/orders/${await server.idOf('productionOrder', 'SC0209')}`;
  const { data } = await server.call(`GET ${path}/material-purchase-draft?category=FABRIC`);
  // The four lines are told apart by position, so their order is part of the check.
  const [byWeight, noRate, covered, unknown] = data.items;
  assert.deepEqual([byWeight.conversionRate, byWeight.purchaseUnitName], [3, '公斤']);
  assert.equal(noRate.conversionRate, 0);
  assert.ok(covered.purchasedQty >= covered.quantity);
  assert.deepEqual([unknown.supplierId, unknown.unitPrice], [undefined, undefined]);
});

test('named outsource orders, purchases and inbounds are as odd as they should be', async () => {
  // Reads WX0001 to WX0004; Promise.all keeps the order of the numbers, so each name gets its own
  // record.
  const [more, nobody, paid, free] = await Promise.all(
    [1, 2, 3, 4].map(n => detail('api/v1/outsource/orders', 'outsourceOrder', `WX000${n}`)),
  );
  assert.ok(more.totalReceivedQty > more.totalSentQty);
  assert.deepEqual([nobody.factoryId, free.unitPrice], [undefined, undefined]);
  assert.ok(paid.hasPaymentRecord);

  const [consigned, nearlyDone, noSupplier] = await Promise.all(
    [1, 2, 3].map(n => detail('purchase/orders', 'purchaseOrder', `CG000${n}`)),
  );
  assert.ok(consigned.consignFactoryId);
  const received = nearlyDone.items.map((line: Record<string, number>) => [line.receivedQty, line.quantity]);
  // The second line lacks 0.2 of its 10.3, which is enough to keep the order at RECEIVING.
  assert.deepEqual(received, [
    [20, 20],
    [10.1, 10.3],
  ]);
  assert.equal(nearlyDone.status, 'RECEIVING');
  assert.equal(noSupplier.supplierId, undefined);

  const [paidInbound, uneven, undated] = await Promise.all(
    [1, 2, 3].map(n => detail('purchase/inbounds', 'purchaseInbound', `RK000${n}`)),
  );
  assert.equal(paidInbound.hasPaymentRecord, true);
  const lines = uneven.items.map((line: Record<string, number>) => [line.quantity, line.planQty]);
  // Received against planned: over, under, exact, and a line without a planned quantity.
  assert.deepEqual(lines, [
    [12, 10],
    [8, 10],
    [10, 10],
    [5, undefined],
  ]);
  assert.equal(undated.inboundDate, undefined);
});

test('the last thirty days fill more than a page of each report', async () => {
  // Counts distinct pairs of the field and the material type among the first 100 rows. Where rows
  // have no material type, each pair ends in the same word undefined, so the field alone decides.
  // From 2026-04-06 to 2026-05-05 is thirty days, both included.
  const recent = async (path: string, from: string, field: string) => {
    const { data } = await server.call(`POST ${path}?pageSize=100`, { [from]: '2026-04-06' });
    return new Set(data.rows.map((found: Record<string, unknown>) => `${found[field]} ${found.materialType}`))
      .size;
  };
  assert.equal(await recent('api/v1/production/orders/list', 'orderDateStart', 'styleId'), 26);
  assert.equal(await recent('api/v1/outsource/orders/list', 'orderDateStart', 'factoryId'), 24);
  assert.equal(await recent('purchase/orders/list', 'bizDateStart', 'supplierId'), 22);
});

test('the newest cutting orders have nothing to give, the next one has three bundles', async () => {
  const { data } = await server.call('POST api/v1/cutting-orders/list?pageSize=21', {
    orderBy: 'cut_date DESC, id DESC',
  });
  const free = data.rows.map((cutting: { unreceivedPackageNum: number }) => cutting.unreceivedPackageNum);
  // Mirrors the seeding of work orders: the twenty newest have handed out every bundle, and the
  // one before them keeps three.
  assert.deepEqual(free, [...Array(20).fill(0), 3]);
});

test('work orders without pieces or ticket, and the workers they are shared by', async () => {
  const [noPieces, noTicket] = await Promise.all(
    [1, 2].map(n => detail('api/v1/work-orders', 'workOrder', `GD000${n}`)),
  );
  // A piece count of zero is sent as null.
  assert.deepEqual([noPieces.planQty, noPieces.unitPrice], [null, undefined]);
  assert.equal(noTicket.ticketId, 0);
  const { data } = await server.call('POST api/v1/work-orders/list?pageSize=1000', { status: 'IN_PROGRESS' });
  assert.ok(data.count > 310);
  // The seed hands work to the first 24 active workers, and each of them must have some in
  // progress.
  assert.equal(new Set(data.rows.map((work: { assigneeId: number }) => work.assigneeId)).size, 24);
});

test('one transfer is dated tomorrow, for another the stock has run out', async () => {
  const path = 'api/v1/inventory/transfer-out';
  const tomorrows = await detail(path, 'transferOut', 'DC0001');
  assert.deepEqual([tomorrows.billTime, tomorrows.receivedBy], ['2026-05-06 08:00:00', undefined]);
  assert.ok(tomorrows.details.every((line: { remark?: string }) => line.remark));
  // The current ver is sent along, so that the refusal is about the stock and not about an
  // outdated version.
  const { id, ver, details } = await detail(path, 'transferOut', 'DC0002');
  const received = await server.call('POST api/v1/inventory/transfer-in/receive', {
    transferOutId: id,
    transferOutVer: ver,
    details: details.map((line: Record<string, number>) => ({ ...line, transferOutDetailId: line.id })),
  });
  assert.equal(received.code, -4);
  assert.match(received.msg, /^库存不足：/);
});
