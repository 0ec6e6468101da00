import { runInAction } from 'mobx';
import { AuthApi } from '@/api/AuthApi';
import { UserApi } from '@/api/UserApi';
import { UserCenterApi } from '@/api/UserCenterApi';
import { DeviceTokenStore } from '@/app/DeviceTokenStore';
import { i18n } from '@/app/i18n/i18n';
import { setLogResponseEnabled } from '@/app/log';
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { alert } from '@/platform/alert';
import { setLogInterceptor } from '@/platform/logModule';
import { isOffline } from '@/platform/network';
import { systemAlert } from '@/platform/systemAlert';
import { BaseApi, errorText, httpClient, isCancel, NetErrorType } from './http';
import { type Answer, startLocalServer } from './http/localServer';
import { setupNetwork } from './setupNetwork';

jest.mock('@/platform/network', () => ({ isOffline: jest.fn(async () => false) }));
jest.mock('@/platform/systemAlert', () => ({ systemAlert: jest.fn() }));

const shownAlerts = jest.mocked(systemAlert);
const userStore = container.resolve(UserStore);
const tokens = container.resolve(DeviceTokenStore);
const api = new BaseApi();
const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => undefined,
    error => error,
  );

let server: Awaited<ReturnType<typeof startLocalServer>>;

beforeAll(async () => {
  setupNetwork();
  await tokens.hydrate();
  server = await startLocalServer();
  userStore.setServerUrl(server.url);
});
afterAll(() => server.close());

test('the first request waits until the device tokens have been read', async () => {
  await userStore.saveSession('s-1', { unitId: 7 });
  await tokens.setToken(7, 't-7');
  runInAction(() => {
    tokens.hydrated = false;
  });
  const request = api.get('first');
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(server.asked).toEqual([]);
  await tokens.hydrate();
  await request;
  expect(server.asked[0].headers).toMatchObject({ 'x-session-id': 's-1', 'x-device-token': 't-7' });
});

describe('what the user is told', () => {
  const { TimeOut, NotInternet, UnknownError, HttpError, BusinessError } = NetErrorType;
  const silence: Answer = () => {};
  const cut: Answer = response => response.destroy();
  const failed =
    (status: number, body: string): Answer =>
    response =>
      response.writeHead(status).end(body);

  test.each<[string, Answer, string, string]>([
    ['no answer in time', silence, TimeOut, '网络不给力，请重试'],
    ['a cut connection', cut, UnknownError, '网络连接错误，请稍后重试'],
    ['a broken server', failed(500, '<h1>oops</h1>'), HttpError, '服务器开小差了，请稍后重试(500)'],
    ['a broken server that explains itself', failed(500, '{"code":-1,"msg":"维护中"}'), HttpError, '维护中'],
    ['a refusal by status', failed(409, '{"code":409,"msg":"已被他人领走"}'), BusinessError, '已被他人领走'],
    ['a refusal by status and number', failed(409, '{"code":-9}'), BusinessError, '保存失败'],
    ['a wrong address', failed(404, '<h1>nginx</h1>'), HttpError, '服务器开小差了，请稍后重试(404)'],
    ['a web page in place of data', '<h1>Wi-Fi</h1>', UnknownError, '保存失败'],
    ['an empty body', '', UnknownError, '保存失败'],
    ['a refusal', { code: -4, msg: '库存不足：白布' }, BusinessError, '库存不足：白布'],
    ['a refusal without a word', { code: -9, msg: '' }, BusinessError, '保存失败'],
    ['a positive code', { code: 1, msg: '请填写名称' }, BusinessError, '请填写名称'],
    ['a positive code without a word', { code: 1 }, BusinessError, '保存失败'],
    ['a device that still waits', { code: -2102, msg: '' }, BusinessError, '设备审批中，请等待审批通过'],
  ])('after %s', async (_, answer, type, text) => {
    server.answerWith(answer);
    // A busy machine answers late, which only silence may be taken for.
    const timeout = answer === silence ? 200 : undefined;
    const save = api.post('save', {}, { jsonBody: true, timeout });
    const error = await failureOf(save);
    expect(error).toMatchObject({ name: 'DLError', type });
    expect(errorText(error, '保存失败')).toBe(text);
    // A save whose answer is missing may have been carried out.
    expect(server.asked).toHaveLength(1);
  });

  test('in his language, while the log has the words of the transport', async () => {
    const lines: string[] = [];
    setLogInterceptor(line => lines.push(line));
    i18n.locale = 'en';
    server.answerWith(cut);
    expect(await failureOf(api.get('orders'))).toMatchObject({
      message: 'Network error, please try again later',
    });
    server.answerWith(failed(500, ''));
    expect(await failureOf(api.get('orders'))).toMatchObject({
      message: 'The server has a problem, please try again later (500)',
    });
    i18n.locale = 'zh-Hans-CN';
    expect(lines.join()).toContain('cause=socket hang up');
  });

  test('when nobody answers, with and without a network', async () => {
    const gone = await startLocalServer();
    gone.close();
    const ask = () => failureOf(httpClient.postFullUrl(gone.url));
    expect(await ask()).toMatchObject({ type: UnknownError });
    jest.mocked(isOffline).mockResolvedValueOnce(true);
    expect(await ask()).toMatchObject({ type: NotInternet, message: '网络未连接' });
  });
});

test('a request keeps its key when it is sent again, and a new try has another', async () => {
  server.answerWith(response => response.destroy());
  const save = () => failureOf(api.post('save', {}, { repeatTimes: 1 }));
  await save();
  await save();
  const [first, firstAgain, second, secondAgain] = server.asked.map(
    ({ headers }) => headers['idempotency-key'],
  );
  expect([firstAgain, secondAgain]).toEqual([first, second]);
  expect(second).not.toBe(first);
});

test('after a broken reply the client stays on the server that the user signed in on', async () => {
  server.answerWith(response => response.writeHead(502).end());
  await failureOf(api.get('orders'));
  expect(httpClient.getBaseUrl()).toBe(server.url);
});

test.each([200, 403])(
  'a revoked device loses its token, and the server goes without it: %i',
  async status => {
    await tokens.setToken(7, 't-7');
    const revoked = JSON.stringify({ code: -2104, msg: '设备授权已被撤销' });
    server.answerWith(response => response.writeHead(status).end(revoked));
    expect(await failureOf(api.get('orders'))).toMatchObject({
      message: '设备授权已被撤销',
      errorCode: -2104,
    });
    await failureOf(api.get('orders'));
    expect(server.asked[1].headers).not.toHaveProperty('x-device-token');
  },
);

test.each<[number, object]>([
  [200, { code: -4, msg: '会话无效' }],
  [200, { code: -1, msgId: 'gateway_sessionid_illegal' }],
  [200, { code: 0, msgId: 'session_expired' }],
  [401, { code: -4, msg: '会话无效' }],
  [401, { code: 401, msgId: 'session_expired' }],
])('a lapsed session ends in one question and a sign-out: %i %j', async (status, reply) => {
  await userStore.saveSession('s-2', { unitId: 7 });
  shownAlerts.mockClear();
  server.answerWith(response => response.writeHead(status).end(JSON.stringify(reply)));
  const errors = await Promise.all(['a', 'b', 'c', 'd', 'e'].map(path => failureOf(api.get(path))));
  expect(errors.map(error => errorText(error))).toEqual(['', '', '', '', '']);

  alert('加载失败');
  expect(shownAlerts).toHaveBeenCalledTimes(1);
  const [title, message, buttons, options] = shownAlerts.mock.calls[0];
  expect([title, message, options?.cancelable]).toEqual(['提示', '会话已失效，请重新登录', false]);

  server.answerWith({ code: 0 });
  expect(isCancel(await failureOf(api.get('refused')))).toBe(true);
  expect(server.asked).toEqual([]);

  await buttons?.[0].onPress?.();
  expect(userStore.isLoggedIn).toBe(false);
  alert('又一个');
  expect(shownAlerts).toHaveBeenCalledTimes(2);
  await api.get('welcome');
  const welcome = server.asked.find(({ url }) => url === '/zvkiv/welcome');
  expect(welcome?.headers).not.toHaveProperty('x-session-id');
});

test('what a user asked for ends with their sign-out', async () => {
  await userStore.saveSession('s-3', { unitId: 7 });
  const asked = new Promise<void>(resolve => server.answerWith(() => resolve()));
  const request = failureOf(api.get('orders'));
  await asked;
  await userStore.clearSession();
  expect(isCancel(await request)).toBe(true);
});

test('no secret reaches the log, whatever is logged', async () => {
  const lines: string[] = [];
  setLogInterceptor(line => lines.push(line));
  setLogResponseEnabled(true);
  const secrets = {
    sessionId: 'SECRET-1',
    businessJwt: 'SECRET-2',
    preAuthJwt: 'SECRET-3',
    token: 'SECRET-4',
  };
  server.answerWith({ code: 0, data: secrets });
  const userCenter = new UserCenterApi();
  const auth = container.resolve(AuthApi);
  const signIn = () => [
    container.resolve(UserApi).login({ epid: 7, username: 'zhangsan', password: 'SECRET-5' }),
    userCenter.verifySmsCode(
      { mobile: '13800000000', code: 'SECRET-6', sn: '1', accountSetId: 7 },
      server.url,
    ),
    auth.fetchAccountList('SECRET-7', server.url),
    auth.exchangeSession('SECRET-8', server.url, 7),
  ];
  await Promise.all(signIn());
  server.answerWith(response => response.writeHead(500).end());
  const errors = await Promise.all([...signIn(), api.get('orders/7?pageNo=1')].map(failureOf));
  setLogResponseEnabled(false);
  setLogInterceptor();

  expect(lines.filter(line => line.startsWith('[RES'))).toHaveLength(4);
  expect(lines).toContainEqual(expect.stringMatching(/^\[ERR\] path=orders\/7 /));
  expect(lines.join('\n')).not.toContain('SECRET');
  expect(JSON.stringify(errors)).not.toContain('SECRET');
});
