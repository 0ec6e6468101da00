import { DLError, NetErrorType } from '@/services/http';
import { readPerson } from './readPerson';

type Worker = { id: number; phone?: string; status?: string; processIds?: number[] };

const known: Worker = { id: 7, phone: '1', status: 'ACTIVE', processIds: [5] };
const refusal = new DLError('没有权限', { type: NetErrorType.BusinessError });
const forbidden = new DLError('', { type: NetErrorType.HttpError, response: { status: 403 } });
const lost = new DLError('网络不给力', { type: NetErrorType.TimeOut });
const calledOff = new DLError('', { type: NetErrorType.cancelRequest });

const read = async (record: Worker | Error, rows: Worker[]) => {
  const search = jest.fn(async () => rows);
  const asked = record instanceof Error ? Promise.reject(record) : Promise.resolve(record);
  const person = await readPerson(asked, known, search).catch(error => error);
  return [person, search.mock.calls.length];
};

test.each<[string, Worker | Error, Worker[], Worker | Error, number]>([
  ['tells all', { ...known, processIds: [] }, [], { ...known, processIds: [] }, 0],
  [
    'tells less than the list',
    { id: 7, phone: '2' },
    [{ id: 8 }, { id: 7, phone: '1', status: 'INACTIVE', processIds: [6] }],
    { id: 7, phone: '2', status: 'INACTIVE', processIds: [6] },
    1,
  ],
  ['lacks what is gone', { id: 7, status: 'ACTIVE' }, [{ id: 7 }], { id: 7, status: 'ACTIVE' }, 1],
  [
    'tells less, of somebody whom the list no longer finds',
    { id: 7, phone: '2' },
    [],
    { ...known, phone: '2' },
    1,
  ],
  ['is refused', refusal, [{ id: 7, phone: '3' }], { id: 7, phone: '3' }, 1],
  ['is forbidden without a word', forbidden, [known], known, 1],
  ['is refused because he is gone', refusal, [{ id: 8 }], refusal, 1],
  ['gets lost', lost, [known], lost, 0],
  ['is called off, as by signing out', calledOff, [known], calledOff, 0],
])('a record that %s', async (_, record, rows, person, searches) =>
  expect(await read(record, rows)).toEqual([person, searches]),
);
