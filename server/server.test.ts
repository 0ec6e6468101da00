import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { json, openServer } from './testing.ts';

let server: Awaited<ReturnType<typeof openServer>>;

before(async () => {
  server = await openServer();
});
after(() => server.close());

const rowsCount = ['rows', 'count'];
const rowsTotal = ['rows', 'total'];
const rowsBoth = ['rows', 'count', 'total'];

/** Route, body, names in the reply, number of records. */
const lists: [string, object | undefined, string[], number][] = [
  ['GET mdm/staff', undefined, rowsTotal, 45],
  ['GET mdm/staff?includeDisabled=true', undefined, rowsTotal, 50],
  ['GET mdm/roles', undefined, ['list', 'total'], 45],
  ['GET mdm/departments', undefined, rowsCount, 24],
  ['POST api/v1/mdm/staff-authorizations/list', { flag: 1 }, rowsCount, 28],
  ['POST api/v1/mdm/staff-authorizations/list', { flag: 0 }, rowsCount, 2],
  ['GET api/v1/mdm/staff-authorizations/unauthorized-staff', undefined, rowsCount, 17],
  ['POST api/v1/workers/list', {}, rowsTotal, 50],
  ['POST product-center/processes/list', {}, rowsCount, 26],
  ['POST api/v1/suppliers/list', { status: 'ACTIVE' }, rowsCount, 45],
  ['POST api/v1/outsource-factories/list', { factoryType: 'OWN' }, rowsCount, 4],
  ['POST api/v1/outsource-factories/list', { processingType: 'MATERIAL', status: 'ACTIVE' }, rowsCount, 10],
  ['GET mdm/customers', undefined, rowsCount, 50],
  ['POST config/dict/list', { typeid: 613 }, rowsCount, 4],
  ['POST config/dict/listColor', { delflag: 0 }, rowsCount, 95],
  ['POST config/dict/listSize', {}, rowsCount, 30],
  ['POST config/dict/listColorGroup', { delflag: 0 }, rowsCount, 8],
  ['POST config/dict/listSizeGroup', {}, rowsCount, 4],
  ['POST product-center/fabric/list', { flag: 1 }, rowsCount, 45],
  ['POST product-center/accessory/list', { status: 'active' }, rowsCount, 45],
  ['POST product-center/other-materials/list', { flag: 0 }, rowsCount, 5],
  ['POST product-center/dres-style/page', { flag: 0 }, ['list', 'total'], 45],
  ['POST inventory/warehouses/list', {}, rowsTotal, 60],
  ['POST inventory/warehouses/list', { type: 2, flag: 1 }, rowsTotal, 17],
  ['GET mdm/inventories', undefined, rowsCount, 3],
  ['POST api/v1/schedules/list', {}, rowsCount, 46],
  ['POST api/v1/schedules/list', { status: 'PENDING_PRODUCTION' }, rowsCount, 24],
  ['POST api/v1/schedules/list', { status: 'CONVERTED' }, rowsCount, 18],
  ['POST api/v1/schedules/source-orders/styles/list', {}, rowsCount, 23],
  ['POST api/v1/production/orders/list', {}, rowsBoth, 232],
  ['POST api/v1/production/orders/list', { statuses: ['ORDERED'] }, rowsBoth, 15],
  ['POST api/v1/production/orders/list', { statuses: ['IN_PROGRESS'] }, rowsBoth, 48],
  ['POST api/v1/production/orders/list', { statuses: ['CANCELLED'] }, rowsBoth, 7],
  ['POST api/v1/production/orders/list', { orderDateEnd: '2026-02-03' }, rowsBoth, 168],
  ['POST api/v1/fabric-process-orders/list', {}, rowsCount, 28],
  ['POST api/v1/cutting-orders/list', {}, rowsCount, 48],
  ['POST api/v1/fei-tickets/list', {}, rowsCount, 476],
  ['POST api/v1/fei-tickets/list', { orderCreatedDateStart: '2026-02-04' }, rowsCount, 379],
  ['POST api/v1/fei-tickets/list', { isDissolved: 1 }, rowsCount, 4],
  ['POST api/v1/work-orders/list', {}, rowsCount, 996],
  ['POST api/v1/work-orders/list', { status: 'PENDING' }, rowsCount, 12],
  ['POST api/v1/outsource/orders/list', {}, rowsCount, 72],
  ['POST api/v1/outsource/orders/list', { statusList: ['OUTSOURCED'] }, rowsCount, 28],
  ['POST api/v1/outsource/orders/list', { statusList: ['PARTIAL_COMPLETED'] }, rowsCount, 16],
  ['POST api/v1/outsource/orders/list', { statusList: ['COMPLETED', 'CANCELLED'] }, rowsCount, 28],
  ['POST purchase/orders/list', {}, rowsCount, 110],
  ['POST purchase/orders/items/list', { materialType: 'FABRIC' }, rowsCount, 175],
  ['POST purchase/inbounds/list', {}, rowsCount, 85],
  ['POST api/v1/material-requisition/list-by-batch', {}, rowsCount, 66],
  ['POST api/v1/production/inbounds/list', {}, rowsCount, 194],
  ['POST api/v1/inventory/transfer-out/list', {}, rowsTotal, 64],
  ['POST api/v1/inventory/transfer-out/list', { status: 2 }, rowsTotal, 36],
  ['POST api/v1/inventory/transfer-out/pending-receive', {}, rowsTotal, 24],
  ['POST api/v1/inventory/transfer-in/list', {}, rowsTotal, 40],
  ['POST inventory/stocktaking-plans/list', {}, rowsTotal, 64],
  ['POST inventory/stocktaking-plans/list', { status: 1 }, rowsTotal, 24],
  ['POST inventory/stocktaking-plans/list', { status: 2 }, rowsTotal, 10],
  ['POST inventory/stocktaking-plans/list', { status: 3 }, rowsTotal, 24],
  ['POST inventory/stocktaking-orders/list', {}, rowsTotal, 65],
  ['POST inventory/stocktaking-processes/list', {}, rowsTotal, 27],
  ['POST inventory/stocktaking-processes/list', { status: 2 }, rowsTotal, 3],
  ['POST api/v1/production/summary/styles', { orderDateStart: '2026-04-06' }, rowsCount, 24],
];

for (const [route, body, names, count] of lists) {
  test(`${route} ${JSON.stringify(body ?? '')} gives ${count}`, async () => {
    const { code, data } = await server.call(route, body);
    assert.equal(code, 0);
    assert.deepEqual(Object.keys(data), names);
    assert.equal(data[names[1]], count);
    assert.equal(data[names[0]].length, Math.min(count, 20));
  });
}

test('the main warehouse holds every fabric in use, with totals over all pages', async () => {
  const { data } = await server.call('POST inventory/stocks/list?pageSize=5', { warehouseType: 'FABRIC' });
  assert.equal(data.count, data.total);
  assert.ok(data.count > 500);
  assert.ok(data.sum.米 > 10_000);
  assert.equal(data.rows.length, 5);
});

test('seven materials have run out, and say so in the stock list, too', async () => {
  const { data } = await server.call('GET analytics/dashboard/inventory-alerts');
  assert.equal(data.rows.length, 7);
  const { materialSkuId } = data.rows[0];
  await server.control('POST records/openingStock', {
    skuId: materialSkuId,
    quantity: 3,
    warehouseId: await server.idOf('warehouse', 'CK01'),
  });
  assert.equal((await server.call('GET analytics/dashboard/inventory-alerts')).data.rows.length, 6);
  await server.control('POST reset', {});
});

test('stock of one fabric in the second warehouse is negative, zero and unknown', async () => {
  const warehouseId = await server.idOf('warehouse', 'CK02');
  const quantities = ['F-2', 'F-3', 'F-4'].map(async materialKeyword => {
    const { data } = await server.call('POST inventory/stocks/list', { warehouseId, materialKeyword });
    return data.rows[0].quantity;
  });
  assert.deepEqual(await Promise.all(quantities), [-12.5, 0, null]);
});

test('the styles K100 to K107 are as odd as they should be', async () => {
  const detail = async (code: string) =>
    (await server.call(`GET product-center/dres-style/${await server.idOf('style', code)}`)).data;
  const [k100, k101, k102, k103, k104, k105, k106, k107] = await Promise.all(
    [0, 1, 2, 3, 4, 5, 6, 7].map(n => detail(`K10${n}`)),
  );
  const { data } = await server.call('POST config/dict/listColor?pageSize=200', { delflag: 1 });
  assert.ok(k100.bom.items[0].applicableColorNames.includes(data.rows[0].name));
  assert.deepEqual([k101.colorItems.length, k101.sizeItems.length], [12, 18]);
  assert.equal(k102.centerDocIds, undefined);
  assert.ok(k103.centerDocIds && !k103.zvDocCaptions);
  assert.equal(k104.zvDocCaptions.centerDocIds[0], null);
  assert.equal(k105.name.length, 60);
  assert.equal(k106.bom, undefined);
  assert.equal((await server.call(`GET product-center/dres-style/${k106.id}/process-route`)).data, null);
  assert.deepEqual(
    k107.bom.items.map((line: { materialType: string }) => line.materialType),
    ['fabric', 'ACCESSORY', 'OTHER'],
  );
});

test('every picture of a style can be fetched, but the one that is gone', async () => {
  const { data } = await server.call('POST product-center/dres-style/page', { codeLike: 'K104' });
  const [, , orgOnly, , gone] = data.list[0].zvDocCaptions.centerDocIds;
  const picture = await fetch(orgOnly.org[0]);
  assert.equal(Buffer.from(await picture.arrayBuffer()).toString('latin1', 1, 4), 'PNG');
  assert.equal((await fetch(gone.org[0])).status, 404);
});

test('a request that arrives twice is done once, until all data is new', async () => {
  const form = { supplierName: '新布行', supplierType: 'FABRIC' };
  const create = (key: string) =>
    server.call('POST api/v1/suppliers/create', form, undefined, { 'Idempotency-Key': key });
  const count = async () => (await server.control('GET records/supplier')).length;
  await server.control('POST reset', {});
  const before = await count();
  assert.deepEqual(await create('a'), await create('a'));
  await create('b');
  assert.equal(await count(), before + 2);
  await server.control('POST reset', {});
  await create('a');
  assert.equal(await count(), before + 1);
});

test('a partner gets a code and keeps it, and loses what its form lacks', async () => {
  const form = { supplierName: '新布行', supplierType: 'FABRIC' };
  const { data: made } = await server.call('POST api/v1/suppliers/create', { ...form, address: '云溪镇' });
  assert.match(made.supplierCode, /^GYS\d+$/);
  const change = (path: string, body?: object) => server.call(`PUT api/v1/suppliers/${path}`, body);
  await change(`update/${made.id}`, { ...form, supplierCode: '', remark: '月结' });
  const { data } = await change(`${made.id}/status?status=INACTIVE`);
  assert.deepEqual(
    [data.supplierCode, data.supplierName, data.remark, data.status, data.address],
    [made.supplierCode, '新布行', '月结', 'INACTIVE', undefined],
  );
  assert.equal((await change(`update/${made.id}`, { ...form, supplierCode: 'GYS001' })).code, -7);
});

test('a fabric is changed together with its colours', async () => {
  const { data } = await server.call('POST product-center/fabric/create', {
    code: 'F-X',
    name: '帆布',
    skus: [{ colorCode: 'R1', colorName: '红', price: '12.5' }, { colorCode: 'B1' }],
  });
  const [red, blue] = data.skus;
  assert.equal(red.price, 12.5);
  const changed = await server.call(`PUT product-center/fabric/update/${data.id}`, {
    skus: [
      { ...blue, deleted: 1 },
      { colorCode: 'G1', deleted: 0 },
    ],
  });
  const codes = (skus: { colorCode: string }[]) => skus.map(({ colorCode }) => colorCode);
  assert.deepEqual(codes(changed.data.skus), ['R1', 'G1']);
  assert.deepEqual(codes(changed.data.disabledSkus), ['B1']);
  assert.equal(changed.data.name, '帆布');
});

test('an accessory keeps the codes of its colours, which its form does not name', async () => {
  const id = await server.idOf('accessory', 'FL-3');
  const [, orange, yellow] = (await server.call(`GET product-center/accessory/${id}`)).data.skus;
  const codeOf = async (sku: { id: number }) => (await server.control(`GET records/sku/${sku.id}`)).colorCode;
  assert.equal(await codeOf(orange), 'O12');
  await server.call(`PUT product-center/accessory/update/${id}`, {
    skus: [
      { ...orange, spec: '9mm' },
      { ...yellow, color: '透明' },
    ],
  });
  assert.deepEqual([await codeOf(orange), await codeOf(yellow)], ['O12', undefined]);
});

test('an upload comes back unchanged under each address', async () => {
  const form = new FormData();
  const bytes = Buffer.from([0xff, 0xd8, 13, 10, 13, 10, 0, 1]);
  form.append('photo.jpg', new Blob([bytes]), 'photo.jpg');
  const upload = (query: string) =>
    fetch(`${server.addresses.doc}/doc/v3/upload.do${query}`, { method: 'POST', body: form }).then(json);
  assert.equal((await upload('')).msg, '缺少租户参数');
  const { data } = await upload('?bizCrmSn=U1&bizUnitId=7');
  assert.deepEqual(Buffer.from(await (await fetch(data.h240)).arrayBuffer()), bytes);
});
