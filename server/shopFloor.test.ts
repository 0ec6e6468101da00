import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { openServer } from './testing.ts';

let server: Awaited<ReturnType<typeof openServer>>;

before(async () => {
  server = await openServer();
});
afterEach(() => server.control('POST reset', {}));
after(() => server.close());

/** A work order for a whole bundle that nobody has reported on, and calls that always know its version. */
async function freshWork() {
  const { data } = await server.call('POST api/v1/work-orders/list?pageSize=100', { status: 'IN_PROGRESS' });
  const { id, ticketId } = data.rows.findLast((row: { hasReports: boolean }) => !row.hasReports);
  const path = `api/v1/work-orders/${id}`;
  const now = async () => (await server.call(`GET ${path}`)).data;
  const act = async (action: string, body: object = {}, method = 'POST') => {
    const { code, msg } = await server.call(`${method} ${path}/${action}`, {
      ...body,
      ver: (await now()).ver,
    });
    return code === 0 ? 'done' : msg;
  };
  const lines = async (name: string) => {
    const { data: found } = await server.call(`GET ${path}/${name}`);
    return (found.rows ?? found) as { id: number }[];
  };
  return { id, ticketId, now, act, lines };
}

test('pieces are reported once, withdrawn, and never after the wage is settled', async () => {
  const { id, now, act, lines } = await freshWork();
  const pieces = await lines('reportable-items');
  const items = pieces.map(({ id: ticketItemId }, i) => ({
    ticketItemId,
    qualifiedQty: i ? 1 : 0,
    defectiveQty: i ? 0 : 1,
  }));
  assert.equal(await act('complete-by-items', { items }), 'done');
  const { status, completedQty, defectiveQty } = await now();
  assert.deepEqual([status, completedQty, defectiveQty], ['COMPLETED', pieces.length, 1]);
  assert.equal(await act('complete-by-items', { items: [items[0]] }), '件码已报工');
  const toAssigneeId = await server.idOf('worker', 'W030');
  assert.equal(await act('transfer', { toAssigneeId }), '已完成的工单不能转工');
  assert.equal(await act('cancel'), '请先撤回报工');

  const reportIds = (await lines('reports')).map(report => report.id);
  assert.equal(await act('withdraw-report', { reportIds, withdrawReason: '报错' }), 'done');
  assert.equal((await now()).hasReports, false);
  await server.control(`PATCH records/workOrder/${id}`, { settled: true });
  assert.equal(await act('unit-price', { unitPrice: 2 }, 'PATCH'), '工单已结算');
});

test('some pieces go to another worker with a work order of their own, or all with the old one', async () => {
  const { now, act, lines } = await freshWork();
  const before = await now();
  const [piece, ...rest] = await lines('reportable-items');
  const toAssigneeId = await server.idOf('worker', 'W030');
  const leaver = await server.idOf('worker', 'W050');
  assert.equal(await act('transfer', { toAssigneeId: leaver }), '目标工人已停用');
  assert.equal(await act('transfer', { toAssigneeId: before.assigneeId }), '不能转给原工人');
  assert.equal(await act('transfer', { toAssigneeId, itemIds: [piece.id] }), 'done');
  assert.deepEqual([(await now()).planQty, (await now()).assigneeId], [rest.length, before.assigneeId]);
  const { data } = await server.call('POST api/v1/work-orders/list?pageSize=1', {});
  assert.deepEqual([data.rows[0].planQty, data.rows[0].assigneeId], [1, toAssigneeId]);
  assert.equal(await act('transfer', { toAssigneeId }), 'done');
  assert.equal((await now()).assigneeId, toAssigneeId);
});

test('a ticket is split once, and its work goes on with all pieces', async () => {
  const { ticketId, now, lines } = await freshWork();
  const ticket = async () => (await server.call(`GET api/v1/fei-tickets/${ticketId}`)).data;
  const split = async (splitQty: number, itemIds?: number[]) => {
    const { ver } = await ticket();
    return (await server.call(`POST api/v1/fei-tickets/${ticketId}/split`, { ver, splitQty, itemIds })).msg;
  };
  const { quantity, items } = await ticket();
  assert.equal(await split(quantity), '拆出数量不正确');
  assert.equal(await split(2, [items[0].id, items[1].id]), '');
  const { isDissolved, childTickets, quantity: left } = await ticket();
  assert.deepEqual([isDissolved, left, childTickets[0].quantity], [1, quantity - 2, 2]);
  assert.equal(await split(1), '菲票已拆包，不能再次拆分');
  assert.equal((await now()).planQty, quantity);
  assert.equal((await lines('reportable-items')).length, quantity);
});
