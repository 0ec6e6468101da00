import type { Page } from '@/api/readPage';
import { dice, storyNumbers, storyTime } from '@/app/stories';
import { Toast } from '@/components/message/Toast';
import { PagedList } from './PagedList';
import type { PagedListOptions, PageQuery } from './pages';

type Row = { id: number; isOpen: boolean; card: string };
type Request = { text: string; answer: () => void; lose: () => void };

/** A user, his colleagues and a bad line do something or other, and the list has to stay true. */
async function live(number: number, options: PagedListOptions<Row>) {
  const { upTo, oneOf } = dice(number);
  /** However many it is asked for, the server gives so many rows at once. */
  const most = oneOf([200, 200, 100, 50, 30, 20, 7]);
  const story = [`Story ${number}, at most ${most} rows at once`];

  let lastId = 0;
  const newRow = (): Row => ({ id: ++lastId, isOpen: upTo(30) === 0, card: `${lastId >> 1}` });
  let rows = Array.from({ length: upTo(oneOf([30, 300])) }, newRow);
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
  const list = new PagedList<Row>(fetchPage, { pageSize: 20, ...options });
  let close = list.open();

  const demand = (isSo: boolean, fault: string) => {
    if (isSo) return;
    const [held, shown] = [rows, list.rows].map(all => all.map(({ id }) => id).join());
    throw new Error([fault, ...story, `server: ${held}`, `shown: ${shown}`].join('\n'));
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
      replace(oneOf(list.rows)?.id, row => {
        const changed = { ...row, isOpen: !row.isOpen };
        list.put(changed);
        return [changed];
      });
    },
    'the user removes a row': () => {
      const { id } = oneOf(list.rows) ?? {};
      replace(id, () => []);
      if (id) list.remove(id);
    },
    'a colleague adds a row': () => rows.splice(oneOf([0, rows.length, upTo(rows.length + 1)]), 0, newRow()),
    'a colleague changes a row': () => replace(oneOf(rows)?.id, row => [{ ...row, isOpen: !row.isOpen }]),
    'a colleague removes a row': () => replace(oneOf(rows)?.id, () => []),
    'an answer comes': () => end('answer', upTo(requests.length)),
    'an answer is lost': () => end('lose', upTo(requests.length)),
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
    await readOn(upTo(12));
    for (let steps = upTo(12); steps > 0; steps--) await act(oneOf(Object.keys(acts) as Act[]));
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
])(
  '%s stays true, whatever happens',
  async (_, options) => {
    for (const number of storyNumbers(100)) await live(number, options);
  },
  storyTime,
);
