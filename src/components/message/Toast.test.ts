/*
 * Runs a success and an immediate failure on a faked clock.
 */
import { shownToast, Toast } from './Toast';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['is told after it', '', '网络连接错误'],
  ['is not, once something newer was told', '已取消授权', undefined],
])('a failure right after a success %s', (_, newer, told) => {
  Toast.success('已授权');
  Toast.fail('网络连接错误');
  // No time has passed since the success, so the failure still has its full 1000 ms to wait.
  expect(shownToast.get()?.text).toBe('已授权');
  if (newer) Toast.success(newer);
  jest.advanceTimersByTime(1000);
  expect(shownToast.get()?.text).toBe(told ?? newer);
});
