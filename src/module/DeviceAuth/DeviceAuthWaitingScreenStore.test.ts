/*
 * Drives the waiting store with fake timers and scripted answers, to check what happens when
 * replies are slow, lost, repeated or too late. `wait` builds a store around a fake status call
 * and opens it at once, so the first poll falls 5 seconds later. The session exchange is a spy on
 * the same `AuthApi` instance that the store is given, and the user store shows whether a session
 * was opened.
 */
import { AuthApi } from '@/api/AuthApi';
import type { DeviceAuthApi, DeviceStatus } from '@/api/DeviceAuthApi';
import { DeviceTokenStore } from '@/app/DeviceTokenStore';
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { shownToast } from '@/components/message/Toast';
import { DLError } from '@/services/http';
import { DeviceAuthWaitingScreenStore } from './DeviceAuthWaitingScreenStore';

const application = { token: 't', unitId: 8, businessJwt: 'jwt', businessUrl: 'http://b', mobile: '138' };

jest.useFakeTimers();
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

const auth = container.resolve(AuthApi);
const exchange = jest.spyOn(auth, 'exchangeSession');
const user = container.resolve(UserStore);
const leave = jest.fn();

beforeEach(async () => {
  // Forgets the recorded calls but keeps mock implementations, so a test that reaches the exchange
  // sets its own.
  jest.clearAllMocks();
  await user.clearSession();
});

/** Each poll gets the next answer, after so many seconds; the last one answers all that follow. */
function wait(...answers: [after: number, answer: DeviceStatus | Error][]) {
  const status = jest.fn(async () => {
    // The last answer is never shifted out, which is why it serves all later polls.
    const [after, answer] = answers.length > 1 ? (answers.shift() as (typeof answers)[0]) : answers[0];
    await new Promise(resolve => setTimeout(resolve, after * 1000));
    if (answer instanceof Error) throw answer;
    return { status: answer };
  });
  const api = { status } as unknown as DeviceAuthApi;
  const store = new DeviceAuthWaitingScreenStore(api, auth, container.resolve(DeviceTokenStore));
  return { store, status, close: store.open(application, leave) };
}

test('stops asking after ten minutes, lost answers included, and begins anew on request', async () => {
  const { store, status, close } = wait([0, new Error('offline')], [14, 'pending']);
  // The polls go out at 5, 10 and so on to 600 seconds. The last one is answered at 614, and only
  // then is the wait timed out.
  await pass(700);
  expect([store.polls, store.isTimedOut]).toEqual([120, true]);
  store.start();
  await pass(5);
  expect([store.polls, store.isTimedOut, status.mock.calls.length]).toEqual([1, false, 121]);
  close?.();
});

test('several late approvals open one session', async () => {
  exchange.mockResolvedValue({ sessionId: 's' });
  // Sent at 5, 10 and 15 seconds, these three approvals all arrive at 17. The first one to be
  // handled must void the other two.
  wait([12, 'approved'], [7, 'approved'], [2, 'approved']);
  await pass(60);
  expect(exchange).toHaveBeenCalledTimes(1);
  expect(user.user).toEqual({ sessionId: 's', mobile: '138' });
});

test.each<[string, [number, DeviceStatus]]>([
  ['the decision', [3, 'rejected']],
  ['the session', [0, 'approved']],
])('whoever has left before %s came is left alone', async (_, answer) => {
  exchange.mockImplementation(async () => {
    await new Promise(resolve => setTimeout(resolve, 3000));
    return { sessionId: 's' };
  });
  const { close } = wait(answer);
  // At 6 seconds the one poll, sent at 5, is either still unanswered until 8 or already approved,
  // with the exchange running until 8. Closing falls in between in both cases.
  await pass(6);
  close?.();
  await pass(60);
  expect(leave).not.toHaveBeenCalled();
  expect(user.isLoggedIn).toBe(false);
});

test('an application that the server no longer knows ends the wait', async () => {
  // The error comes with the first poll at 5 seconds, and the wait must end there although polls
  // remain.
  wait([0, DLError.ofReply({ code: -2103, msg: '请重新申请' })]);
  await pass(6);
  expect(leave).toHaveBeenCalledTimes(1);
  expect(shownToast.get()).toMatchObject({ kind: 'fail', text: '请重新申请' });
});
