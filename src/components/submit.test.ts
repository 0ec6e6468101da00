/*
 * Drives Submit through taps, questions, replies and leaving a screen. The alert is mocked, time
 * is faked, and a reply comes only when a test releases it, so each moment between tap and
 * departure can be looked at by itself. Every test builds its own Submit with setUp, while the
 * alert's calls and the toast are shared and cleared beforehand.
 */
import { alert } from '@/platform/alert';
import { Submit } from './submit';
import { shownToast, Toast } from './Toast';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  // answerQuestion reads the first recorded call, so the calls of earlier tests have to go.
  jest.mocked(alert).mockClear();
  Toast.dismiss();
});

/** A screen whose button sends something, and a server that answers when it is told to. */
function setUp() {
  // Collects the resolvers of pending sends; `answer` settles the latest and does nothing if none
  // was made.
  const answers: ((reply: unknown) => void)[] = [];
  const send = () => new Promise<unknown>(answer => answers.push(answer));
  const answer = async (reply: unknown) => {
    answers.at(-1)?.(reply);
    // Advancing by 0 ms lets the awaits inside `run` go on without reaching a 500 ms leave timer.
    await jest.advanceTimersByTimeAsync(0);
  };
  const navigation = { isInFront: jest.fn(() => true), goBack: jest.fn() };
  return { submit: new Submit(), send: jest.fn(send), answer, navigation };
}

/**
 * Presses the button of that style in the first alert, then lets `run` go on from its question.
 */
const answerQuestion = async (button: 'cancel' | 'default') => {
  const buttons = jest.mocked(alert).mock.calls[0][2];
  buttons?.find(({ style }) => style === button)?.onPress?.();
  await jest.advanceTimersByTimeAsync(0);
};

// The second press meets the running key, the third the 500 ms wait. At 500 ms the screen goes
// back, but the key is released only 1000 ms later, so the fourth press is refused as well.
test('a double tap sends once, and the form stays closed until its screen has gone', async () => {
  const { submit, send, answer, navigation } = setUp();
  const press = () => submit.run(send, { leave: { navigation, after: 500 } });
  press();
  press();
  await answer({ code: 0, data: {} });
  press();
  await jest.advanceTimersByTimeAsync(500);
  press();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(send).toHaveBeenCalledTimes(1);
});

test('whoever has gone on to another screen is left there, and the form stays closed', async () => {
  const { submit, send, answer, navigation } = setUp();
  submit.run(send, { leave: { navigation, after: 500 } });
  await answer({ code: 0, data: {} });
  navigation.isInFront.mockReturnValue(false);
  // Well past both timers: the release is scheduled only after leaving, so here the key stays
  // held.
  await jest.advanceTimersByTimeAsync(5000);
  expect(navigation.goBack).not.toHaveBeenCalled();
  expect(submit.isBusy).toBe(true);
});

// Each row gives a reply and the message expected under the `failed` title: the server's `msg`, or
// '' where there is none.
test.each([
  ['a refusal', { code: 7, msg: 'Closed for today' }, 'Closed for today'],
  ['a refusal without a word', { code: 7 }, ''],
  ['an empty reply', '', ''],
  ['a web page in place of a reply', '<html>', ''],
])('%s is told, leads nowhere and can be tried again', async (_, reply, words) => {
  const { submit, send, answer, navigation } = setUp();
  const onSuccess = jest.fn();
  const run = submit.run(send, { failed: '保存失败', success: '已保存', onSuccess, leave: { navigation } });
  await answer(reply);
  expect(await run).toBe(false);
  expect(alert).toHaveBeenCalledWith('保存失败', words);
  expect(shownToast.get()).toBeUndefined();
  expect(onSuccess).not.toHaveBeenCalled();
  // A departure wrongly scheduled would show only once its timer has fired.
  await jest.runAllTimersAsync();
  expect(navigation.goBack).not.toHaveBeenCalled();
  expect(submit.isBusy).toBe(false);
});

test.each([
  ['cancel', 0],
  ['default', 1],
] as const)('after the answer "%s" to its question it sends %i times', async (button, times) => {
  const { submit, send } = setUp();
  submit.run(send, { ask: { title: '确认作废' } });
  // The open question already holds the key, so this call returns without asking a second time.
  submit.run(send, { ask: { title: '确认作废' } });
  expect(alert).toHaveBeenCalledTimes(1);
  await answerQuestion(button);
  expect(send).toHaveBeenCalledTimes(times);
  // The reply never comes, so a yes stays busy; a cancel has released the key.
  expect(submit.isBusy).toBe(times > 0);
});

test('actions on different rows run side by side', async () => {
  const { submit, send } = setUp();
  // The second 1 is refused while the first still runs: three calls, two sends.
  for (const key of [1, 2, 1]) submit.run(send, { key, busy: '' });
  expect(send).toHaveBeenCalledTimes(2);
  expect(submit.isRunning(1) && submit.isRunning(2)).toBe(true);
});
