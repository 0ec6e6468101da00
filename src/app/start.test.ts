import { Alert, Appearance } from 'react-native';
import { shownToast, Toast } from '@/components/message/Toast';
import { layers, Modal } from '@/components/overlay/Modal';
import { alert } from '@/platform/alert';
import * as logModule from '@/platform/logModule';
import { i18n } from './i18n/i18n';
import { start } from './start';
import { container } from './storeContainer';
import { ThemeStore } from './theme/ThemeStore';
import { UserStore } from './UserStore';

jest.mock('@/platform/scrollViews');
jest.mock('expo-splash-screen', () => ({ preventAutoHideAsync: async () => true, setOptions() {} }));

const previous = jest.fn();
const errorHandlers: ((error: unknown, isFatal?: boolean) => void)[] = [previous];
Object.assign(globalThis, {
  ErrorUtils: {
    getGlobalHandler: () => errorHandlers.at(-1),
    setGlobalHandler: (handler: () => void) => errorHandlers.push(handler),
  },
});

const written = jest.spyOn(logModule, 'log');
start();

test('signing out closes what is open above the screens', async () => {
  const user = container.resolve(UserStore);
  await user.saveSession('s1', { loginName: 'lina' });
  Modal.show('a sheet with her data');
  Toast.loading('…');
  await user.clearSession();
  expect([layers.length, shownToast.get()]).toEqual([0, undefined]);
});

test("the system's questions and keyboards have the theme that the user chose", async () => {
  const tell = jest.spyOn(Appearance, 'setColorScheme');
  const theme = container.resolve(ThemeStore);
  for (const mode of ['dark', 'light', 'system'] as const) await theme.setMode(mode);
  expect(tell.mock.calls).toEqual([['dark'], ['light'], ['auto']]);
});

test('a plain notice closes with a word of the app', () => {
  i18n.locale = 'zh-Hans-CN';
  const show = jest.spyOn(Alert, 'alert').mockImplementation();
  alert('加载失败');
  expect(show).toHaveBeenCalledWith('加载失败', undefined, [{ text: '确定' }]);
});

test.each<[string, unknown, string]>([
  ['an error', Object.assign(new Error('no such field'), { stack: 'at a' }), 'no such field\nat a'],
  ['an error without anything', undefined, '\n'],
])('logs %s before the system deals with it', (_, error, text) => {
  previous.mockImplementationOnce(() => expect(written).toHaveBeenCalled());
  written.mockClear();
  errorHandlers.at(-1)?.(error, true);
  expect(written).toHaveBeenCalledWith(logModule.LogTypeEnum.CrashLog, `[CRASH] fatal=true msg=${text}`);
  expect(previous).toHaveBeenLastCalledWith(error, true);
});
