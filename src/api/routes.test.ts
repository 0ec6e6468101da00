import { globSync } from 'node:fs';
import { resolve } from 'node:path';
import { fakeServer } from '@/services/fakeServer';
import { BaseApi } from '@/services/http';

type Domain = { routes: Record<string, unknown> };
const { domains } = jest.requireActual<{ domains: Domain[] }>('../../server/domains/all.ts');
const routes = domains.flatMap(domain => Object.keys(domain.routes));
const isRoute = (request: string) =>
  routes.some(route => new RegExp(`^${route.replace(/:\w+/g, '\\d+')}$`).test(request.split('?')[0]));

const classes = globSync('src/**/*Api.ts')
  .flatMap(file => Object.values(jest.requireActual<object>(resolve(file))))
  .filter(value => value.prototype instanceof BaseApi) as (new () => BaseApi)[];

// Two take a piece of the path and are called with the right ones by others; files go to a server of their own.
const leftOut = ['constructor', 'callListAxis', 'callListGroup', 'uploadFile'];

test.each(classes.map(Api => [Api.name, Api] as const))(
  'the sample server knows all of %s',
  async (_, Api) => {
    const api = new Api() as unknown as Record<string, (...values: string[]) => Promise<unknown>>;
    const sent = fakeServer({ code: 0, data: { id: 1, rows: [], productionOrderId: 1, serverUrl: '1' } });
    for (const name of Object.getOwnPropertyNames(Api.prototype)) {
      // As an id, a text, a record or a list of one: "1" will do for the path.
      if (!leftOut.includes(name)) await api[name]('1', '1', '1', '1');
    }
    expect(sent.map(({ request }) => request).filter(request => !isRoute(request))).toEqual([]);
  },
);
