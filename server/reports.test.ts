import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openServer } from './testing.ts';

let server: Awaited<ReturnType<typeof openServer>>;

before(async () => {
  server = await openServer();
});
after(() => server.close());

const lastDays = { dateFrom: '2026-04-06', dateTo: '2026-05-05' };

async function ask(path: string, body: object = lastDays) {
  const { code, data } = await server.call(`POST api/v1/${path}?pageSize=500`, body);
  assert.equal(code, 0);
  return data;
}

type Row = Record<string, number>;
const sumOf = (rows: Row[], field: string) => Math.round(rows.reduce((sum, row) => sum + row[field], 0));

test('the figures above a report are those of all its rows', async () => {
  const byFactory = await ask('statistics/outsource-statistics/list');
  const details = await ask('statistics/outsource-statistics/detail');
  assert.equal(byFactory.total, 24);
  for (const field of ['sentQty', 'receivedQty', 'pendingQty']) {
    assert.equal(sumOf(byFactory.rows, field), byFactory.kpi[field]);
    assert.equal(sumOf(details.rows, field), byFactory.kpi[field]);
  }
  const bySupplier = await ask('statistics/material-purchase-summary/list');
  const bySku = await ask('statistics/material-purchase-summary/details');
  assert.equal(bySupplier.total, 22);
  for (const field of ['totalQty', 'receivedQty', 'totalAmount']) {
    assert.equal(sumOf(bySupplier.rows, field), Math.round(bySupplier.kpi[field]));
    assert.equal(sumOf(bySku.rows, field), Math.round(bySupplier.kpi[field]));
  }
});

test('a supplier is on time when the last goods of an order came in by its planned day', async () => {
  const { data: supplier } = await server.call('POST api/v1/suppliers/create', {
    supplierName: '准时布行',
    supplierType: 'FABRIC',
  });
  const [{ id: skuId }] = await server.control('GET records/sku');
  const warehouseId = await server.idOf('warehouse', 'CK01');
  const arrivals: [string | undefined, string | undefined][] = [
    ['2026-04-20', '2026-04-20'],
    ['2026-04-20', '2026-04-23'],
    ['2026-04-20', '2026-04-22'],
    ['2026-05-04', undefined],
    [undefined, '2026-04-23'],
  ];
  for (const [planArrivalDate, inboundDate] of arrivals) {
    const items = [{ skuId, quantity: 10 }];
    const { data } = await server.call('POST purchase/orders', {
      supplierId: supplier.id,
      planArrivalDate,
      items,
    });
    const orderItemId = data.items[0].id;
    // What came before the last load doesn't count.
    for (const day of inboundDate ? ['2026-04-10', inboundDate] : []) {
      await server.call('POST purchase/inbounds', {
        purchaseOrderId: data.id,
        warehouseId,
        inboundDate: day,
        items: [{ orderItemId, quantity: 5 }],
      });
    }
  }
  const { rows } = await ask('statistics/supply-timeliness-rate/list', { supplierId: supplier.id });
  const { supplierId, supplierName, ...figures } = rows[0];
  assert.deepEqual(figures, {
    purchaseOrderCount: 5,
    onTimeCompletedCount: 1,
    overdueCompletedCount: 2,
    pendingOverdueCount: 1,
    missingPlanCount: 1,
    timelyRate: 33.3,
    avgOverdueDays: 2.5,
  });
});

test('production figures count voided orders by themselves, and styles sort by what is planned', async () => {
  const { data } = await server.call('POST api/v1/production/summary/metrics', {});
  const { totalOrderCount, inProgressOrderCount, completedOrderCount, cancelledOrderCount } = data;
  assert.deepEqual([totalOrderCount, cancelledOrderCount], [232, 7]);
  assert.equal(inProgressOrderCount + completedOrderCount + cancelledOrderCount, 232 - 15);
  const { rows } = await ask('production/summary/styles', { orderBy: 'totalQty DESC' });
  const planned = rows.map((row: Row) => row.plannedQty);
  assert.deepEqual(
    planned,
    planned.toSorted((a: number, b: number) => b - a),
  );
  assert.equal(sumOf(rows, 'orderCount'), 232 - 7);
});
