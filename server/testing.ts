import { startSampleServer } from './start.ts';

export interface Reply {
  code: number;
  msg: string;
  msgId?: string;
  // biome-ignore lint/suspicious/noExplicitAny: each test knows what it asked for
  data: any;
}

// biome-ignore lint/suspicious/noExplicitAny: as above
export const json = (reply: Response) => reply.json() as Promise<any>;

/** Opens a sample server on free ports, with ways to call it. */
export async function openServer() {
  const { addresses, close } = await startSampleServer({ base: 0, today: '2026-05-05' });

  const send = (url: string, method: string, body?: unknown, headers: Record<string, string> = {}) =>
    fetch(url, {
      method,
      headers: { 'Content-Type': 'application/json', ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    });

  /** `route` is "METHOD path"; a session id is "A.login.set.number". */
  const call = async (route: string, body?: unknown, session = 'A.zhangsan.7.1', headers = {}) => {
    const [method, path] = route.split(' ');
    const server = session.startsWith('B') ? addresses.B : addresses.A;
    const reply = await send(`${server}/zvkiv/${path}`, method, body, {
      'X-Session-Id': session,
      ...headers,
    });
    return (await json(reply)) as Reply;
  };

  const control = async (route: string, body?: unknown) => {
    const [method, path] = route.split(' ');
    return json(await send(`${addresses.tools}/control/${path}`, method, body));
  };

  const idOf = async (table: string, code: string): Promise<number> =>
    (await control(`GET records/${table}/${code}`)).id;

  return { addresses, close, send, call, control, idOf };
}
