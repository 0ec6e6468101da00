import { shownToast, Toast } from '@/components/message/Toast';
import { LoadedRecord } from './LoadedRecord';

const settled = () => new Promise(done => setTimeout(done));
const refuse = async () => {
  throw new Error('单据已删除');
};

test.each([
  ['reloadQuietly', undefined],
  ['refresh', '单据已删除'],
] as const)('a %s that fails keeps the record on the page; whoever asked is told', async (reload, told) => {
  const answers = [async () => ({ name: 'Denim' }), refuse];
  const record = new LoadedRecord<object>(() => answers.shift()?.() ?? refuse());
  record.open();
  await settled();
  Toast.dismiss();
  await record[reload]();
  expect(record.value).toEqual({ name: 'Denim' });
  expect(record.loading.error).toBe('单据已删除');
  expect(shownToast.get()?.text).toBe(told);
});

test('whoever comes back after a while, or to what could not be had, has it read again', async () => {
  const missing = new LoadedRecord(refuse);
  missing.open();
  await settled();
  expect(missing.loading.isDue()).toBe(true);

  const record = new LoadedRecord(async () => ({ status: 'open' }));
  record.open();
  await settled();
  expect(record.loading.isDue()).toBe(false);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10 * 60_000);
  expect(record.loading.isDue()).toBe(true);
  jest.restoreAllMocks();
});

test('the page of another record never shows the one before, however late that arrives', async () => {
  const answers: Record<number, (record: object) => void> = {};
  const record = new LoadedRecord(
    id => new Promise<object>(answer => Object.assign(answers, { [id]: answer })),
  );
  const close = record.open(1);
  await settled();
  close();
  record.open(2);
  await settled();
  answers[2]({ id: 2 });
  answers[1]({ id: 1 });
  await settled();
  expect(record.value).toEqual({ id: 2 });
});

test('an answer older than a change does not undo it', async () => {
  const answers: ((record: { status: string }) => void)[] = [];
  const record = new LoadedRecord<{ status: string }>(() => new Promise(answer => answers.push(answer)));
  record.open();
  await settled();
  answers[0]({ status: 'open' });
  await settled();
  record.reloadQuietly();
  await settled();
  record.change({ status: 'void' });
  answers[1]({ status: 'open' });
  await settled();
  expect(record.value).toEqual({ status: 'void' });
});

test('what was being read again when its page was left is read when the page comes back', async () => {
  const record = new LoadedRecord(async () => ({ status: 'open' }));
  const close = record.open();
  await settled();
  record.reloadQuietly();
  close();
  record.open();
  expect(record.loading.isStale).toBe(true);
});

test('a page that was opened for no record says so without asking', async () => {
  const ask = jest.fn(refuse);
  const record = new LoadedRecord(ask, { missingId: '缺少单据' });
  record.open();
  await settled();
  expect([record.loading.error, ask.mock.calls.length]).toEqual(['缺少单据', 0]);
});
