import { shownToast, Toast } from '@/components/Toast';
import { alert } from '@/platform/alert';
import { LoadedRecord } from './LoadedRecord';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

beforeEach(() => jest.mocked(alert).mockClear());

const settled = () => new Promise(done => setTimeout(done));
const refuse = async () => {
  throw new Error('单据已删除');
};

test.each([
  ['reloadQuietly', 'alert'],
  ['refresh', 'leave'],
] as const)('a %s that fails keeps the record on the page and says so', async (reload, failure) => {
  const answers = [async () => ({ name: 'Denim' }), refuse];
  const record = new LoadedRecord<object>(() => answers.shift()?.() ?? refuse(), { failure });
  record.open();
  await settled();
  Toast.dismiss();
  await record[reload]();
  expect(record.value).toEqual({ name: 'Denim' });
  expect(shownToast.get()?.text).toBe('单据已删除');
  expect(alert).not.toHaveBeenCalled();
});

test('a page that is worth nothing without its record is left once the failure has been read', async () => {
  const leave = jest.fn();
  const answerNothing = async () => undefined;
  new LoadedRecord(answerNothing, { failure: 'leave', failed: '加载详情失败' }).open(leave);
  await settled();
  expect(leave).not.toHaveBeenCalled();
  const [[, message, buttons]] = jest.mocked(alert).mock.calls;
  expect(message).toBe('加载详情失败');
  buttons?.[0].onPress?.();
  expect(leave).toHaveBeenCalledTimes(1);
});

test('the page of another record never shows the one before, however late that arrives', async () => {
  const answers: Record<number, (record: object) => void> = {};
  const record = new LoadedRecord(
    id => new Promise<object>(answer => Object.assign(answers, { [id]: answer })),
  );
  const close = record.open(undefined, 1);
  await settled();
  close();
  record.open(undefined, 2);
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
  const record = new LoadedRecord(ask, { failure: 'text', missingId: '缺少单据' });
  record.open();
  await settled();
  expect([record.loading.error, ask.mock.calls.length]).toEqual(['缺少单据', 0]);
});
