import { setTimeout as wait } from 'node:timers/promises';
import type { Fault } from '../../server/core/faults.ts';
import { startSampleServer } from '../../server/start.ts';

interface Received {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: each endpoint takes a body of its own.
  body: any;
}

const { addresses, close } = await startSampleServer({ base: 0 });

async function control<T>(method: string, path: string, body?: object): Promise<T> {
  const response = await fetch(`${addresses.tools}/control/${path}`, {
    method,
    headers: { 'Content-Type': 'application/json' },
    body: body && JSON.stringify(body),
  });
  if (!response.ok) throw new Error(`${method} ${path}: ${await response.text()}`);
  return response.json() as Promise<T>;
}

let routes: Promise<{ path: string }[]> | undefined;

/** Parts such as ":id" stand for any number, and "*" for any part. */
function endsLike(route: string, path: string) {
  const parts = route.split('/').filter(Boolean);
  const wanted = path.split('/').filter(Boolean);
  const fits = (part = '', want: string) =>
    part === want || want === '*' || (part.startsWith(':') && /^[\w%-]+$/.test(want));
  return wanted.toReversed().every((want, at) => fits(parts.at(-1 - at), want));
}

/** This test file's own sample server, seen from behind its counter. */
export const sample = {
  addresses,
  close,
  control,
  reset: () => control('POST', 'reset', {}),
  /** What the app would have kept on the device after this person signed in. */
  signIn: async (login: string, set?: number) =>
    (await control<{ storage: Record<string, string> }>('POST', 'session', { login, set })).storage,
  /**
   * Makes the next calls whose path ends like this go wrong. With `drop` Chromium itself sends a request
   * again, writes too: count requests with `page.route` and `abort` instead.
   */
  spoil: (fault: Fault) => control('POST', 'faults', fault),
  /** Sends the answers that `hold` keeps back, as soon as all of them have been asked for. */
  async release() {
    for (let tries = 0; tries < 100; tries++) {
      if (!(await control<Fault[]>('GET', 'faults')).some(({ hold }) => hold)) break;
      await wait(50);
    }
    await control('POST', 'release', {});
  },
  /** Somebody else changes a record meanwhile. */
  change: (table: string, key: string | number, fields: object) =>
    control('PATCH', `records/${table}/${key}`, fields),
  /** Those whose path ends like this. A path that no request can have is a mistake of the test. */
  async requests(path: string) {
    routes ??= control<{ path: string }[]>('GET', 'routes');
    const isRoute = (await routes).some(route => endsLike(route.path, path));
    if (!isRoute) throw new Error(`The server knows no path that ends with ${path}`);
    return control<Received[]>('GET', `log?path=${path}`);
  },
  /** The newest request whose path ends like this, as soon as there is one. */
  async request(path: string): Promise<Received> {
    for (let tries = 0; tries < 100; tries++) {
      const request = (await sample.requests(path)).at(-1);
      if (request) return request;
      await wait(100);
    }
    throw new Error(`No request for ${path} arrived`);
  },
};
