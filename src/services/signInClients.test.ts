import { AuthApi } from '@/api/AuthApi';
import { UserCenterApi } from '@/api/UserCenterApi';
import { container } from '@/app/storeContainer';
import { type Answer, startLocalServer } from './http/localServer';
import { UcApiError } from './UcApiError';

const userCenter = new UserCenterApi();
const auth = container.resolve(AuthApi);
let server: Awaited<ReturnType<typeof startLocalServer>>;

beforeAll(async () => {
  server = await startLocalServer();
});
afterAll(() => server.close());

const refused = (code: number | undefined, message: string) => ({ name: 'UcApiError', code, message });

test.each<[string, Answer, object]>([
  ['a refusal', { code: -11004, msg: '验证码错误' }, refused(-11004, '验证码错误')],
  ['a refusal without a word', { code: -11006, msg: '' }, refused(-11006, '短信发送失败')],
  [
    'a refusal by status',
    response => response.writeHead(400).end('{"code":-11004,"msg":"验证码错误"}'),
    refused(-11004, '验证码错误'),
  ],
  ['a success without data', { code: 0 }, refused(-1, '短信发送失败')],
  ['a web page', '<h1>Wi-Fi</h1>', refused(undefined, '短信发送失败')],
])('%s is a refusal of the user centre', async (_, answer, error) => {
  server.answerWith(answer);
  await expect(userCenter.sendSmsCode('13800000000', server.url)).rejects.toMatchObject(error);
});

test('a broken server is no refusal', async () => {
  server.answerWith(response => response.writeHead(500).end('{"code":-1,"msg":"x"}'));
  await expect(userCenter.sendSmsCode('13800000000', server.url)).rejects.not.toBeInstanceOf(UcApiError);
});

test('the business server learns who asks from tokens, never from a session', async () => {
  await auth.deviceTokenStore.setToken(7, 't-7');
  server.answerWith({ code: 0, data: [] });
  await auth.fetchAccountList('pre', `${server.url}/`);
  await auth.exchangeSession('biz', server.url, 7);
  await auth.exchangeSession('biz', server.url, 8);
  const [list, known, unknown] = server.asked;
  expect([list.url, list.body]).toEqual(['/zvkiv/api/v1/auth/account-list', '{}']);
  expect(list.headers.authorization).toBe('Bearer pre');
  expect(known.headers['x-device-token']).toBe('t-7');
  expect(JSON.parse(known.body)).toMatchObject({ businessJwt: 'biz', clientType: 'app' });
  expect(unknown.headers).not.toHaveProperty('x-device-token');
});
