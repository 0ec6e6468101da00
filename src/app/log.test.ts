import { formatLogPayload, maskSecrets } from './log';

const circular: { self?: unknown } = {};
circular.self = circular;

test.each<[string, unknown, string]>([
  ['an absent value', undefined, ''],
  ['null', null, 'null'],
  ['a number', 5, '5'],
  ['a text', 'as it is', 'as it is'],
  ['a record', { code: 0 }, '{"code":0}'],
  ['a record that refers to itself', circular, '[unserializable]'],
  ['2000 characters', 'x'.repeat(2000), 'x'.repeat(2000)],
  ['2001 characters', 'x'.repeat(2001), `${'x'.repeat(2000)}...(truncated 1)`],
])('logs %s', (_, payload, text) => expect(formatLogPayload(payload)).toBe(text));

const session = { sessionId: 'S3cret', token: 'S3"c\\ret', user: { password: 'S3cret!' }, code: 0 };

test.each<[string, string, string]>([
  [
    'secrets in a reply',
    JSON.stringify(session),
    '{"sessionId":"***","token":"***","user":{"password":"***"},"code":0}',
  ],
  ['secrets in a reply that was cut', '{"deviceToken":"S3cre...(truncated 9)', '{"deviceToken":"***"'],
  ['secrets in headers', '{"X-Session-Id":"S3cret","Accept":"*"}', '{"X-Session-Id":"***","Accept":"*"}'],
  ['secrets in a pre-authorisation', 'Authorization: Bearer S3cret, x=1', 'Authorization: ***, x=1'],
  ['secrets in an address', 'device/status?token=S3cret&unitId=3', 'device/status?token=***&unitId=3'],
  ['secrets in a form', 'username=li&password=S3cret', 'username=li&password=***'],
  ['an SMS code', '{"mobile":"138","code":"482913"}', '{"mobile":"138","code":"***"}'],
  ['a bank account', '{"bankName":"农商","bankAccount":"6217"}', '{"bankName":"农商","bankAccount":"***"}'],
  ['an identity number', '{"idno":"3302","valIdNote":"x"}', '{"idno":"***","valIdNote":"x"}'],
  ['nothing in a refusal', '[BIZ_ERR] code=-1 msgId=gateway_sessionid_illegal msg=x', ''],
  ['nothing in codes of the server', '{"code":-11004,"orderCode":"SC0207"}', ''],
])('masks %s', (_, text, masked) => expect(maskSecrets(text)).toBe(masked || text));

test('keeps JSON readable when it masks JSON inside JSON', () => {
  const inner = JSON.stringify(session);
  const masked = JSON.parse(maskSecrets(JSON.stringify({ message: inner, more: JSON.stringify({ inner }) })));
  expect(JSON.parse(masked.message).user.password).toBe('***');
  expect(JSON.stringify(masked)).not.toContain('S3');
});
