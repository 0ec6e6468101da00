import { Toast } from '@/components/message/Toast';
import { DLError, NetErrorType } from '@/services/http';
import { LoadedRecord } from './LoadedRecord';
import { whatCame } from './whatCame';

afterEach(() => Toast.dismiss());

test('what got lost leaves the rest and what was known before, and can be asked for again', async () => {
  type Counts = { open?: number; done?: number };
  const lost = new DLError('网络不给力', { type: NetErrorType.TimeOut });
  const refused = new DLError('没有权限', { type: NetErrorType.BusinessError });
  const answers: [Promise<number>, Promise<number>][] = [
    [Promise.resolve(1), Promise.reject(lost)],
    [Promise.reject(lost), Promise.resolve(2)],
    [Promise.resolve(3), Promise.reject(refused)],
  ];
  const counts: LoadedRecord<Counts> = new LoadedRecord<Counts>(() => {
    const [open, done] = answers.shift() as (typeof answers)[number];
    return whatCame<Counts>({ open, done }, counts.value);
  });
  await counts.reload();
  expect([counts.value, counts.loading.error]).toEqual([{ open: 1 }, '网络不给力']);
  await counts.refresh();
  expect([counts.value, counts.loading.error]).toEqual([{ open: 1, done: 2 }, '网络不给力']);
  // Who has no right to one will not get it by asking again.
  await counts.refresh();
  expect([counts.value, counts.loading.error]).toEqual([{ open: 3, done: 2 }, '']);
});
