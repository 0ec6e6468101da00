import { JSDOM } from 'jsdom';

const browser = new JSDOM('').window;
Object.assign(window, { addEventListener: browser.addEventListener.bind(browser) });
jest.mock('./uncaughtErrors', () => require('./uncaughtErrors.web'));
const { reportError, setupCrashReporter } =
  require('./crashReporter.web') as typeof import('./crashReporter.web');

test('what happens before the reporter has come is reported too, rejected promises included', async () => {
  jest.useFakeTimers();
  const reporter = { init() {}, setUser() {}, captureException: jest.fn() };
  setupCrashReporter({ dsn: 'https://key@example.com/1', mask: text => text }, async () => reporter as never);
  const [thrown, rejected, caught, late] = ['a', 'b', 'c', 'd'].map(name => new Error(`no ${name}`));
  browser.dispatchEvent(new browser.ErrorEvent('error', { error: thrown }));
  browser.dispatchEvent(Object.assign(new browser.Event('unhandledrejection'), { reason: rejected }));
  reportError(caught);
  await jest.advanceTimersByTimeAsync(3000);
  reportError(late);
  expect(reporter.captureException.mock.calls).toEqual([[thrown], [rejected], [caught], [late]]);
  jest.useRealTimers();
});
