import { autorun } from 'mobx';
import type { Page } from '@/api/readPage';
import { shownToast, Toast } from '@/components/message/Toast';
import { alert } from '@/platform/alert';
import { PagedList } from './PagedList';
import type { PagedListOptions, PageQuery } from './pages';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

type Row = { id: number; name?: string };
type Request = { query: PageQuery; answer: () => Promise<void>; refuse: () => Promise<void> };

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(alert).mockClear();
  Toast.dismiss();
});

/** A list over rows 1 to `count` of a server that answers each request when it is told to. */
function setUp(count: number, options: PagedListOptions<Row> = {}) {
  // It gives `most` rows at once, however many it is asked for.
  const server = { rows: Array.from({ length: count }, (_, at): Row => ({ id: at + 1 })), most: 1000 };
  const requests: Request[] = [];
  const fetchPage = (query: PageQuery) =>
    new Promise<Page<Row>>((reply, fail) => {
      const { pageNo, keyword = '' } = query;
      const size = Math.min(query.pageSize, server.most);
      const found = server.rows.filter(row => `${row.id}`.includes(keyword));
      const rows = found.slice((pageNo - 1) * size, pageNo * size);
      const settle = (act: () => void) => async () => {
        act();
        await jest.advanceTimersByTimeAsync(0);
      };
      requests.push({
        query,
        answer: settle(() => reply({ rows, total: found.length })),
        refuse: settle(() => fail(new Error('Closed for today'))),
      });
    });
  const list = new PagedList<Row>(fetchPage, { pageSize: 10, ...options });
  const close = list.open();

  /** Does something and hands over the request that came of it. */
  const ask = async (act: () => unknown = () => {}, wait = 0) => {
    act();
    await jest.advanceTimersByTimeAsync(wait);
    return requests[requests.length - 1];
  };
  const ids = () => list.rows.map(row => row.id);
  return { server, list, close, requests, ask, ids };
}

const upTo = (last: number) => Array.from({ length: last }, (_, at) => at + 1);

test.each(['reload', 'reloadQuietly'] as const)('a screen that opens with a %s asks once', async action => {
  const { list, requests, ask } = setUp(5);
  await ask(() => list[action]());
  expect(requests.map(({ query }) => query)).toEqual([{ pageNo: 1, pageSize: 10 }]);
});

test('typing searches once, after a moment, without the blanks around it', async () => {
  const { list, requests, ask } = setUp(30);
  await (await ask()).answer();
  for (const text of [' 2', ' 21', ' 21 ']) {
    await ask(() => {
      list.setKeyword(text);
      list.searchSoon();
    }, 299);
  }
  expect(requests).toHaveLength(1);
  expect((await ask(() => {}, 1)).query.keyword).toBe('21');
});

describe('what comes too late changes nothing:', () => {
  test('the answer to an older search', async () => {
    const { list, ask, ids } = setUp(30);
    const older = await ask();
    list.setKeyword('21');
    const newer = await ask(() => list.reload());
    await newer.answer();
    await older.answer();
    expect(ids()).toEqual([21]);
  });

  test('the failure of an older search', async () => {
    const { list, ask, ids } = setUp(5);
    const older = await ask();
    await (await ask(() => list.reload())).answer();
    await older.refuse();
    expect(ids()).toEqual(upTo(5));
    expect(alert).not.toHaveBeenCalled();
  });

  test('a next page of rows that have been replaced', async () => {
    const { list, ask, ids } = setUp(30);
    await (await ask()).answer();
    const next = await ask(() => list.loadMore());
    await (await ask(() => list.refresh())).answer();
    await next.answer();
    expect(ids()).toEqual(upTo(10));
    await (await ask(() => list.loadMore())).answer();
    expect(ids()).toEqual(upTo(20));
  });

  test.each(['answer', 'refuse'] as const)('an %s for a screen that has closed', async outcome => {
    const { close, ask, ids } = setUp(5);
    const request = await ask();
    close();
    await request[outcome]();
    expect(ids()).toEqual([]);
    expect(alert).not.toHaveBeenCalled();
    expect(shownToast.get()).toBeUndefined();
  });
});

test.each<[string, (rig: ReturnType<typeof setUp>) => void]>([
  [
    'the user',
    ({ server, list }) => {
      server.rows.splice(3, 2);
      list.remove(4);
      list.remove(5);
    },
  ],
  ['others', ({ server }) => server.rows.splice(3, 2)],
  ['others, many', ({ server }) => server.rows.splice(0, 12)],
])('rows that %s took away make the next pages skip none', async (_, take) => {
  const rig = setUp(40);
  await (await rig.ask()).answer();
  await (await rig.ask(() => rig.list.loadMore())).answer();
  take(rig);
  while (rig.list.hasMore) {
    await rig.ask(() => rig.list.loadMore());
    while (rig.list.isLoadingMore) await (await rig.ask()).answer();
  }
  expect(rig.ids()).toEqual(expect.arrayContaining(rig.server.rows.map(row => row.id)));
  expect(new Set(rig.ids()).size).toBe(rig.ids().length);
});

test('rows that others added do not show twice', async () => {
  const { server, list, ask, ids } = setUp(15);
  await (await ask()).answer();
  server.rows.unshift({ id: 99 });
  await (await ask(() => list.loadMore())).answer();
  expect(ids()).toEqual(upTo(15));
});

test('a list that shows several rows for one of the server goes on to the last page', async () => {
  const fetchPage = async ({ pageNo }: PageQuery) => {
    const materials = upTo(25).slice((pageNo - 1) * 10, pageNo * 10);
    return { rows: materials.flatMap(id => [{ id }, { id: id + 100 }, { id: id + 200 }]), total: 25 };
  };
  const list = new PagedList<Row>(fetchPage, { pageSize: 10 });
  await list.reload();
  while (list.hasMore) await list.loadMore();
  expect(list.rows).toHaveLength(75);
});

test('a view with room for more can ask as soon as it draws new rows', async () => {
  const { list, requests, ask, ids } = setUp(30);
  const end = autorun(() => {
    if (list.rows.length > 0 && list.rows.length < 30) Promise.resolve().then(() => list.loadMore());
  });
  await (await ask()).answer();
  await (await ask()).answer();
  await (await ask()).answer();
  end();
  expect(ids()).toEqual(upTo(30));
  expect(requests).toHaveLength(3);
  expect(list.isLoadingMore).toBe(false);
});

test('a second press at the end asks for no second page', async () => {
  const { list, requests, ask } = setUp(30);
  await (await ask()).answer();
  list.loadMore();
  await ask(() => list.loadMore());
  expect(requests).toHaveLength(2);
});

describe('a failure', () => {
  test.each<[string, 'reload' | 'refresh' | 'reloadQuietly', number, string | undefined]>([
    ['of a new question empties the list', 'reload', 0, undefined],
    ['of a refresh keeps the rows and is told', 'refresh', 10, 'Closed for today'],
    ['of a quiet reload keeps the rows', 'reloadQuietly', 10, undefined],
  ])('%s', async (_, action, kept, told) => {
    const { list, ask } = setUp(30);
    await (await ask()).answer();
    await (await ask(() => list[action]())).refuse();
    expect(list.rows).toHaveLength(kept);
    expect(shownToast.get()?.text).toBe(told);
    expect([list.loading.kind, list.loading.error]).toEqual([undefined, 'Closed for today']);
  });

  test('of a next page keeps the rows, and the same page is asked for again', async () => {
    const { list, ask, ids } = setUp(30);
    await (await ask()).answer();
    await (await ask(() => list.loadMore())).refuse();
    expect(list.hasFailedMore).toBe(true);
    await (await ask(() => list.loadMore())).answer();
    expect(ids()).toEqual(upTo(20));
  });
});

test('a quiet reload brings all held rows up to date in their place', async () => {
  const { server, list, ask, ids } = setUp(25);
  await (await ask()).answer();
  await (await ask(() => list.loadMore())).answer();
  server.rows[14] = { id: 15, name: 'New' };
  await (await ask(() => list.reloadQuietly())).answer();
  expect(list.rows[14].name).toBe('New');
  await (await ask(() => list.loadMore())).answer();
  expect(ids()).toEqual(upTo(25));
  await (await ask(() => list.reloadQuietly())).answer();
  expect(list.hasMore).toBe(false);
});

test('a list that leaves rows out itself reads on to the next one it shows, and to the end', async () => {
  const { server, list, ask, requests, ids } = setUp(60, { keeps: ({ name }) => name === 'Open' });
  server.rows[34].name = 'Open';
  while (list.loading.kind || list.isLoadingMore || list.hasMore) {
    if (!list.loading.kind && !list.isLoadingMore) list.loadMore();
    await (await ask()).answer();
    if (ids().length && requests.length === 4) expect(ids()).toEqual([35]);
  }
  expect(ids()).toEqual([35]);
  expect(requests.length).toBeLessThanOrEqual(7);
});

describe('rows that are read again', () => {
  const readAll = async ({ list, ask }: ReturnType<typeof setUp>) => {
    await (await ask()).answer();
    while (list.hasMore || list.isLoadingMore) await (await ask(() => list.loadMore())).answer();
  };

  test('stay until all of them have come, also those of a long list', async () => {
    const rig = setUp(450);
    await readAll(rig);
    const { list, server, requests, ask } = rig;
    const before = requests.length;
    server.rows = server.rows.map(({ id }) => ({ id, name: 'New' }));
    let request = await ask(() => list.reloadQuietly());
    while (list.loading.kind) {
      expect(list.rows).toHaveLength(450);
      expect(list.rows[0].name).toBeUndefined();
      await request.answer();
      request = await ask();
    }
    expect(list.rows.filter(({ name }) => name === 'New')).toHaveLength(450);
    expect(requests.length - before).toBeLessThanOrEqual(3);
  });

  test.each([
    [50, 4],
    [30, 5],
    [20, 7],
    [7, 17],
  ])('come to an end where a server gives at most %s at once', async (most, asked) => {
    const rig = setUp(110);
    rig.server.most = most;
    await readAll(rig);
    const { list, requests, ask, ids } = rig;
    const before = requests.length;
    await ask(() => list.reloadQuietly());
    while (list.loading.kind && requests.length - before < 30) await (await ask()).answer();
    expect(ids()).toEqual(upTo(110));
    expect(requests.length - before).toBe(asked);
  });

  test('show one that had left and has come back', async () => {
    const rig = setUp(300, { keeps: ({ name }) => name === 'Open' });
    const { server, list, ask, ids } = rig;
    const set = async (id: number, name?: string) => {
      server.rows[id - 1] = { id, name };
      await ask(() => list.reloadQuietly());
      while (list.loading.kind) await (await ask()).answer();
    };
    for (const id of [251, 290]) server.rows[id - 1].name = 'Open';
    await readAll(rig);
    await set(251);
    expect(ids()).toEqual([290]);
    await set(251, 'Open');
    expect(ids()).toEqual([251, 290]);
  });

  test.each([
    ['', 0, 1],
    [', also when some of those have gone', 3, 2],
  ])('begin with the first one shown, however many lie before it%s', async (_, gone, most) => {
    const rig = setUp(300, { keeps: ({ name }) => name === 'Open' });
    const { server, list, requests, ask, ids } = rig;
    for (const id of [251, 261, 290]) server.rows[id - 1].name = 'Open';
    await readAll(rig);
    const before = requests.length;
    server.rows[250] = { id: 251 };
    server.rows.splice(0, gone);
    let request = await ask(() => list.reloadQuietly());
    while (list.loading.kind) {
      expect(ids()).toEqual([251, 261, 290]);
      await request.answer();
      request = await ask();
    }
    expect(ids()).toEqual([261, 290]);
    expect(requests.length - before).toBe(most);
  });

  test.each([
    ['are shown from the top when it stands there', 0, true],
    ['stay when it does not, as when they are sorted otherwise', 20, false],
  ])('after the user has added something %s', async (_, place, isShownFromTop) => {
    const { server, list, ask } = setUp(30);
    await (await ask()).answer();
    const { question } = list;
    server.rows.splice(place, 0, { id: 99 });
    list.awaitAddition();
    await (await ask(() => list.reloadQuietly())).answer();
    expect(list.question !== question).toBe(isShownFromTop);
    // What a colleague adds leaves the user where he is.
    const later = list.question;
    server.rows.unshift({ id: 100 });
    await (await ask(() => list.reloadQuietly())).answer();
    expect(list.question).toBe(later);
  });

  test.each(['answer', 'refuse'] as const)('let the next ones wait for their %s', async outcome => {
    const { list, ask, ids } = setUp(30);
    await (await ask()).answer();
    const again = await ask(() => list.reloadQuietly());
    expect(await ask(() => list.loadMore())).toBe(again);
    expect(list.isLoadingMore).toBe(true);
    await again[outcome]();
    await (await ask()).answer();
    expect(ids()).toEqual(upTo(20));
  });
});

test('rows that are shown together come together, however many pages they fill', async () => {
  const { server, list, ask, ids } = setUp(160, { groupOf: ({ name = '' }) => name });
  const names = [...Array(8).fill('A'), ...Array(140).fill('B'), ...Array(12).fill('C')];
  server.rows.forEach((row, at) => {
    row.name = names[at];
  });
  server.rows[159].name = 'A';
  const shown = [];
  while (list.loading.kind || list.isLoadingMore || list.hasMore) {
    if (!list.loading.kind && !list.isLoadingMore) shown.push(ids().length);
    if (!list.loading.kind && !list.isLoadingMore) list.loadMore();
    await (await ask()).answer();
  }
  // A row that comes late joins its group, which shows already.
  expect([...shown, ids().length]).toEqual([8, 148, 160]);
});

test('further pages and quiet reloads ask what the rows answer, not what is being typed', async () => {
  const { list, ask } = setUp(300);
  list.setKeyword('2');
  await (await ask(() => list.reload())).answer();
  list.setKeyword('21');
  const more = await ask(() => list.loadMore());
  expect(more.query.keyword).toBe('2');
  await more.answer();
  expect((await ask(() => list.reloadQuietly())).query.keyword).toBe('2');
});

test('an answer older than a change does not undo it', async () => {
  const { server, list, ask } = setUp(3);
  await (await ask()).answer();
  const older = await ask(() => list.reloadQuietly());
  server.rows = [{ id: 1 }, { id: 2, name: 'New' }, { id: 3 }];
  const newer = await ask(() => list.put({ id: 2, name: 'New' }));
  await older.answer();
  expect(list.rows[1].name).toBe('New');
  await newer.answer();
  expect(list.rows[1].name).toBe('New');
});
