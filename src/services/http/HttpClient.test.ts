import { DLError, HttpClient, NetErrorType } from './index';
import { type Answer, startLocalServer } from './localServer';

type Server = Awaited<ReturnType<typeof startLocalServer>>;

const client = new HttpClient(async () => {
  throw new DLError('', { type: NetErrorType.requestSettingError });
});
const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => undefined,
    error => error,
  );
const silence: Answer = () => {};
const broken: Answer = response => response.writeHead(500).end();

let first: Server;
let second: Server;

beforeAll(async () => {
  [first, second] = [await startLocalServer(), await startLocalServer()];
});
beforeEach(() => {
  client.setRequestConfig({ baseURL: first.url, serverList: [first.url], repeatTimes: 0 });
  first.answerWith({ code: 0 });
  second.answerWith({ code: 0 });
});
afterAll(() => {
  first.close();
  second.close();
});

const page = { pageNo: 1, keyword: '白 布&', none: undefined };

test.each<[string, () => Promise<unknown>, string, string]>([
  [
    'a GET',
    () => client.get('a', { x: 1, urlParams: page }),
    'GET /zvkiv/a?pageNo=1&keyword=%E7%99%BD%20%E5%B8%83%26&x=1',
    '',
  ],
  ['a path with a query', () => client.get('/a?b=1', { x: 1 }), 'GET /zvkiv/a?b=1&x=1', ''],
  [
    'a form',
    () => client.post('/a', { x: 1, none: undefined, no: null, ids: [1, 2] }),
    'POST /zvkiv/a',
    'x=1&no=null&ids=%5B1%2C2%5D',
  ],
  [
    'a JSON body',
    () => client.post('a', { x: '白', urlParams: { pageNo: 2 } }, { jsonBody: true }),
    'POST /zvkiv/a?pageNo=2',
    '{"x":"白"}',
  ],
  ['a bare list', () => client.post('a', [3, 4], { jsonBody: true }), 'POST /zvkiv/a', '[3,4]'],
  ['a PUT without a body', () => client.put('a/1'), 'PUT /zvkiv/a/1', ''],
  ['a DELETE', () => client.delete('a/1'), 'DELETE /zvkiv/a/1', ''],
])('sends %s', async (_, send, line, body) => {
  await send();
  const [asked] = first.asked;
  expect([`${asked.method} ${asked.url}`, asked.body]).toEqual([line, body]);
});

test.each<[string, Answer, number, number[], 'first' | 'second']>([
  ['a broken server without retries', broken, 0, [1, 0], 'second'],
  ['a broken server', broken, 2, [1, 2], 'second'],
  ['a silent server', silence, 2, [2, 1], 'second'],
  ['a silent server, one retry', silence, 1, [2, 0], 'second'],
  ['a refusal', { code: -1 }, 2, [1, 0], 'first'],
])('after %s it tries again and moves as configured', async (_, answer, repeatTimes, asked, next) => {
  first.answerWith(answer);
  second.answerWith(answer);
  client.setRequestConfig({ serverList: [first.url, second.url] });
  // A busy machine answers late, which only silence may be taken for.
  const timeout = answer === silence ? 200 : undefined;
  await failureOf(client.get('a', {}, { repeatTimes, timeout }));
  expect([first.asked.length, second.asked.length]).toEqual(asked);
  expect(client.getBaseUrl()).toBe({ first, second }[next].url);
});

test('a cancelled request fails as cancelled, and only once', async () => {
  first.answerWith(silence);
  const request = failureOf(client.get('a', {}, { cancelKey: 'a', repeatTimes: 3 }));
  await new Promise(resolve => setTimeout(resolve, 30));
  client.cancelRequestByKey('a');
  expect(await request).toMatchObject({ type: NetErrorType.cancelRequest });
  expect(first.asked).toHaveLength(1);
});
