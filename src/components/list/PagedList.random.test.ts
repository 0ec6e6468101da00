import type { Page } from '@/api/readPage';
import { Toast } from '@/components/message/Toast';
import { PagedList } from './PagedList';
import type { PagedListOptions, PageQuery } from './pages';

type Row = { id: number; isOpen: boolean; card: string };
type Request = { text: string; answer: () => void; lose: () => void };

/** Each takes a millisecond. `STORIES=10000` finds what is rare. */
const STORIES = Number(process.env.STORIES ?? 100);

/** Gives the same numbers for the same seed, each below what it is called with. */
function diceOf(seed: number) {
  let state = seed;
  return (below: number) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) % below;
  };
}

/** A user, his colleagues and a bad line do what the seed says, and the list has to stay true. */
async function live(seed: number, options: PagedListOptions<Row>) {
  const roll = diceOf(seed);
  const pick = <T>(things: readonly T[]) => things[roll(things.length)];
  /** However many it is asked for, the server gives so many rows at once. */
  const most = pick([200, 200, 50, 30, 20, 7, 4, 3]);
  const story = [`seed ${seed}, at most ${most} rows at once`];

  let lastId = 0;
  const newRow = (): Row => ({ id: ++lastId, isOpen: roll(9) === 0, card: `${lastId >> 1}` });
  let rows = Array.from({ length: roll(80) }, newRow);
  const replace = (id: number | undefined, by: (row: Row) => Row[]) => {
    rows = rows.flatMap(row => (row.id === id ? by(row) : [row]));
  };
  const requests: Request[] = [];
  const fetchPage = ({ pageNo, pageSize }: PageQuery) =>
    new Promise<Page<Row>>((reply, fail) => {
      const size = Math.min(pageSize, most);
      const answer = { rows: rows.slice((pageNo - 1) * size, pageNo * size), total: rows.length };
      const text = `page ${pageNo} of ${pageSize}`;
      requests.push({ text, answer: () => reply(answer), lose: () => fail(new Error('No line')) });
    });
  const list = new PagedList<Row>(fetchPage, { pageSize: 4, ...options });
  let close = list.open();

  const demand = (isSo: boolean, fault: string) => {
    const [held, shown] = [rows, list.rows].map(all => all.map(({ id }) => id).join());
    if (!isSo) throw new Error([fault, ...story, `server: ${held}`, `shown: ${shown}`].join('\n'));
  };
  let { question } = list;
  /** The rows that have shown for this question. */
  let seen = new Set<number>();
  const pass = async () => {
    for (let turns = 0; turns < 20; turns++) await null;
    const ids = list.rows.map(({ id }) => id);
    demand(new Set(ids).size === ids.length, 'a row shows twice');
    if (question !== list.question) seen = new Set();
    question = list.question;
    for (const id of ids) seen.add(id);
  };
  const end = (how: 'answer' | 'lose', at: number) => {
    const [request] = requests.splice(at, 1);
    if (request) story.push(`  ${how} ${request.text}`);
    request?.[how]();
  };
  const settle = async () => {
    await pass();
    for (let asked = 0; requests.length; asked++) {
      demand(asked < 100, 'it asks for ever');
      end('answer', 0);
      await pass();
    }
    demand(!list.loading.kind && !list.isLoadingMore, 'it waits for nothing');
  };

  const acts = {
    'the user reads on': () => list.loadMore(),
    'the user refreshes': () => list.refresh(),
    'the user asks anew': () => list.reload(),
    'the user comes back': () => list.reloadQuietly(),
    'the user turns to another tab and back': () => {
      close();
      close = list.open();
    },
    'the user changes a row': () => {
      replace(pick(list.rows)?.id, row => {
        const changed = { ...row, isOpen: !row.isOpen };
        list.put(changed);
        return [changed];
      });
    },
    'the user removes a row': () => {
      const { id } = pick(list.rows) ?? {};
      replace(id, () => []);
      if (id) list.remove(id);
    },
    'a colleague adds a row': () => rows.splice(pick([0, rows.length, roll(rows.length + 1)]), 0, newRow()),
    'a colleague changes a row': () => replace(pick(rows)?.id, row => [{ ...row, isOpen: !row.isOpen }]),
    'a colleague removes a row': () => replace(pick(rows)?.id, () => []),
    'an answer comes': () => end('answer', roll(requests.length)),
    'an answer is lost': () => end('lose', roll(requests.length)),
  };
  type Act = keyof typeof acts;
  const act = (name: Act) => {
    story.push(name);
    acts[name]();
    return pass();
  };
  const readOn = async (pages: number) => {
    for (let read = 0; list.hasMore && read < pages; read++) {
      demand(read < 100, 'it has more for ever');
      await act('the user reads on');
      await settle();
    }
  };
  /** What the server has stands there, as far as it was read. Only above the first row that has shown some may lack. */
  const check = () => {
    const due = rows.filter(row => !options.keeps || options.keeps(row));
    const start = list.rows.length ? due.indexOf(list.rows[0]) : due.length;
    const shown = due.slice(start, list.hasMore ? start + list.rows.length : due.length);
    const isTrue = shown.length === list.rows.length && shown.every((row, at) => row === list.rows[at]);
    demand(isTrue, 'rows are missing, old or in another order');
    const isWhole = !due.slice(0, start).some(({ id }) => seen.has(id));
    demand(isWhole || (list.hasMore && !list.rows.length), 'a row that has come back is missing');
  };

  await settle();
  for (let visits = 0; visits < 4; visits++) {
    await readOn(roll(12));
    for (let steps = roll(12); steps > 0; steps--) await act(pick(Object.keys(acts) as Act[]));
    await settle();
    await act('the user comes back');
    await settle();
    check();
  }
  await readOn(Number.POSITIVE_INFINITY);
  check();
  close();
}

afterEach(() => Toast.dismiss());

test.each<[string, PagedListOptions<Row>]>([
  ['a list', {}],
  ['a list that leaves rows out itself', { keeps: ({ isOpen }) => isOpen }],
  ['a list of cards with several rows', { groupOf: ({ card }) => card }],
])('%s stays true, whatever happens', async (_, options) => {
  for (let seed = 1; seed <= STORIES; seed++) await live(seed, options);
});
