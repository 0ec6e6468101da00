import assert from 'node:assert/strict';
import { createCipheriv } from 'node:crypto';
import { after, afterEach, before, test } from 'node:test';
import { json, openServer, type Reply } from '../testing.ts';
import { LOG_IV, LOG_KEY } from './logFile.ts';

let server: Awaited<ReturnType<typeof openServer>>;

before(async () => {
  server = await openServer();
});
afterEach(() => server.control('POST reset', {}));
after(() => server.close());

const suppliers = 'POST api/v1/suppliers/list?pageSize=3';
const summary = ({ code, msg, msgId }: Reply) => [code, msg, msgId];

test('a session is refused in three different ways, and ends on one server only', async () => {
  await server.control('POST expire', { sessionId: 'A.lina.7.5' });
  assert.deepEqual(summary(await server.call(suppliers, {}, '')), [-4, '会话无效', undefined]);
  assert.equal((await server.call(suppliers, {}, 'nobody')).msgId, 'gateway_sessionid_illegal');
  assert.equal((await server.call(suppliers, {}, 'A.lina.15.1')).msgId, 'gateway_sessionid_illegal');
  const ended = await server.call(suppliers, {}, 'A.lina.7.5');
  assert.deepEqual([ended.code, ended.msgId], [0, 'session_expired']);
  assert.equal((await server.call(suppliers, {}, 'B.chenjing.12.5')).data.count, 10);
});

test('signing in by SMS: wrong codes, account sets, an unknown device, and in', async () => {
  const userCentre = async (path: string, body: object): Promise<Reply> =>
    json(await server.send(`${server.addresses.uc}/zvkivuc/uc/auth/sms/${path}`, 'POST', body));
  const mobile = '13800138000';
  const { data: sent } = await userCentre('send', { mobile, clientType: 'app' });
  const form = { mobile, sn: sent.sn, accountSetId: 8 };
  const codes = [];
  for (const code of ['0', '1', '2', '3', '4', '123456']) {
    codes.push((await userCentre('verify', { ...form, code })).code);
  }
  assert.deepEqual(codes, [-11004, -11004, -11004, -11004, -11005, -11005]);

  await userCentre('send', { mobile });
  const { data: verified } = await userCentre('verify', { ...form, code: '123456' });
  const exchange = (headers = {}) =>
    server.call(
      'POST api/v1/auth/exchange-session',
      { businessJwt: verified.businessJwt, clientType: 'app' },
      '',
      headers,
    );
  assert.equal((await exchange()).code, -2101);
  const application = { mobile, clientType: 'app', unitId: 8, remark: '平板' };
  const { token } = (await server.call('POST api/v1/device/apply', application, '')).data;
  const device = { 'X-Device-Token': token };
  assert.equal((await exchange(device)).code, -2102);
  const [{ id }] = (await server.call('POST api/v1/device/list', { status: ['pending'] })).data.rows;
  assert.equal((await server.call('POST api/v1/device/approve', { id }, 'A.lina.7.1')).code, -3);
  assert.equal((await server.call('POST api/v1/device/approve', { id })).code, 0);
  const { sessionId } = (await exchange(device)).data;
  assert.equal((await server.call(suppliers, {}, sessionId)).code, -2101);
  assert.equal((await server.call(suppliers, {}, sessionId, device)).code, 0);
});

test('a mobile of the other company is sent to its server', async () => {
  const url = `${server.addresses.uc}/zvkivuc/uc/auth/sms/send`;
  const { data } = await json(await server.send(url, 'POST', { mobile: '13900139000' }));
  assert.equal(data.businessUrl, `${server.addresses.B}/zvkiv`);
});

test('a session for tests comes with what the app keeps on the device', async () => {
  const { headers, storage } = await server.control('POST session', { login: 'zhangsan', set: 8 });
  assert.equal((await server.call(suppliers, {}, headers['X-Session-Id'], headers)).code, 0);
  assert.equal(storage['app.device.token.8'], headers['X-Device-Token']);
  assert.equal(storage['app.user.serverUrl'], `${server.addresses.A}/zvkiv`);
});

test('an old version is refused, and the refusal leaves nothing changed', async () => {
  const id = await server.idOf('style', 'K110');
  const { ver } = (await server.call(`GET product-center/dres-style/${id}`)).data;
  const update = (body: object) => server.call(`PUT product-center/dres-style/update/${id}`, body);
  assert.equal((await update({ ver, flag: 1 })).code, 0);
  assert.equal((await update({ ver, flag: 0 })).code, -5);
  assert.equal((await update({ flag: 0 })).code, -5);
  const after = (await server.call(`GET product-center/dres-style/${id}`)).data;
  assert.deepEqual([after.ver, after.flag], [ver + 1, 1]);

  const style = { ...after, colorids: '' };
  assert.equal(
    (await server.call(`PUT product-center/dres-style/${id}/save`, { ver: after.ver, style })).code,
    -6,
  );
  assert.equal((await server.call(`GET product-center/dres-style/${id}`)).data.ver, after.ver);
});

test('the four forms of an order give the same one', async () => {
  const forms = [
    { orderBy: 's.supplier_code DESC' },
    { orderBy: { field: 'supplier_code', direction: 'desc' } },
    {
      orderBy: [
        { field: 'bank_name_of_old', direction: 'asc' },
        { field: 'supplierCode', direction: 'desc' },
      ],
    },
    { orderBy: 'supplierCode', orderDir: 'desc' },
  ];
  for (const form of forms) {
    const { rows } = (await server.call(suppliers, form)).data;
    assert.deepEqual(
      rows.map((row: { supplierCode: string }) => row.supplierCode),
      ['GYS050', 'GYS049', 'GYS048'],
    );
  }
});

/** What a fault is told, and what its caller then sees. */
const faults: [string, object, (reply: Response) => Promise<unknown>, unknown][] = [
  ['a refusal', { reply: { code: -9, msg: 'x' } }, async r => (await json(r)).code, -9],
  ['a web page', { status: 502 }, async r => [r.status, (await r.text()).slice(0, 2)], [502, '<!']],
  ['other names', { names: 'list,total' }, async r => Object.keys((await json(r)).data), ['list', 'total']],
  [
    'other fields',
    { patch: { rows: [{ supplierName: null, remark: 'new' }] } },
    async r => {
      const [first, second] = (await json(r)).data.rows;
      return ['supplierName' in first, first.remark, 'supplierName' in second];
    },
    [false, 'new', true],
  ],
];

for (const [name, fault, read, expected] of faults) {
  test(`a fault gives ${name}, once, to one path`, async () => {
    await server.control('POST faults', { path: 'suppliers/*', ...fault });
    const url = `${server.addresses.A}/zvkiv/api/v1`;
    const ask = (path: string) =>
      server.send(`${url}/${path}`, 'POST', {}, { 'X-Session-Id': 'A.zhangsan.7.1' });
    assert.equal((await json(await ask('outsource-factories/list'))).data.rows.length, 20);
    assert.deepEqual(await read(await ask('suppliers/list')), expected);
    assert.equal((await json(await ask('suppliers/list'))).data.rows.length, 20);
  });
}

test('an answer can be lost after the work was done, or held back until released', async () => {
  const create = (supplierName: string) =>
    server.call('POST api/v1/suppliers/create', { supplierName, supplierType: 'FABRIC' });
  await server.control('POST faults', { path: 'suppliers/create', drop: true, after: true });
  await assert.rejects(create('丢失'));
  const found = await server.call(suppliers, { keyword: '丢失' });
  assert.equal(found.data.count, 1);

  await server.control('POST faults', { path: 'suppliers/create', hold: true });
  let answered = false;
  const held = create('等待').then(() => {
    answered = true;
  });
  await new Promise(resolve => setTimeout(resolve, 50));
  assert.equal(answered, false);
  await server.control('POST release', {});
  await held;
});

test('the log keeps what came, and marks fields that nobody asked for', async () => {
  await server.call(suppliers, { keyword: 'x', keywrod: 'y' });
  const [entry] = await server.control('GET log?path=suppliers/list');
  assert.deepEqual(entry.body, { keyword: 'x', keywrod: 'y' });
  assert.deepEqual([entry.server, entry.code, entry.unknownFields], ['A', 0, ['keywrod']]);
});

test('a refused call has only its misspelt names marked, in the user centre too', async () => {
  await server.call('POST purchase/orders', { suplierId: 1, items: [] });
  await server.send(`${server.addresses.uc}/zvkivuc/uc/auth/sms/verify`, 'POST', { mobil: '1', code: '2' });
  const log: { unknownFields: string[] }[] = await server.control('GET log');
  assert.deepEqual(
    log.map(({ unknownFields }) => unknownFields),
    [['suplierId'], ['mobil']],
  );
});

test('a log file is kept in plain text, and refused when it was encrypted otherwise', async () => {
  const cipher = createCipheriv('aes-128-cbc', LOG_KEY, LOG_IV);
  const line = Buffer.concat([cipher.update(`${'*'.repeat(16)}第一行`), cipher.final()]).toString('base64');
  const upload = (content: string) => server.send(`${server.addresses.tools}/logs`, 'POST', { content });
  assert.deepEqual(await json(await upload(`${line}\n${line}`)), { code: 0 });
  const [entry] = await server.control('GET log?path=logs');
  assert.equal(entry.body.content, '第一行\n第一行');
  const refused = await upload('not encrypted');
  assert.deepEqual([refused.status, (await json(refused)).code], [400, 400]);
});
