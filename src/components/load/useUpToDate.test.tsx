import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AppState } from 'react-native';
import { noteChange } from './changes';
import { LoadedRecord } from './LoadedRecord';
import { useShown } from './useShown';

type Navigation = ComponentProps<typeof NavigationContext>['value'];

/** A screen that shows what it has read, and what brings the user back to it. */
async function showScreen() {
  const read = jest.fn(async () => ({ status: 'open' }));
  const record = new LoadedRecord(read);
  const heard = new Map<string, () => void>();
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: string, tell: () => void) => {
      heard.set(event, tell);
      return () => heard.delete(event);
    },
  } as unknown as Navigation;
  const listen = jest.spyOn(AppState, 'addEventListener');
  const show = () =>
    renderHook(() => useShown(record), {
      wrapper: ({ children }) => <NavigationContext value={navigation}>{children}</NavigationContext>,
    });
  const { unmount } = await show();
  const focus = (isNow: boolean) => {
    isFocused = isNow;
    heard.get(isNow ? 'focus' : 'blur')?.();
  };
  return { read, focus, show, unmount, wake: () => listen.mock.lastCall?.[1]('active') };
}

type Screen = Awaited<ReturnType<typeof showScreen>>;
const toScreen = ({ focus }: Screen) => focus(true);
const toApp = ({ wake }: Screen) => wake();

test.each<[string, number, (screen: Screen) => void, number]>([
  ['to the screen after some minutes has it read again', 10, toScreen, 2],
  ['to the app after some minutes has it read again', 10, toApp, 2],
  ['to the screen at once finds it as it was', 1, toScreen, 1],
  ['to the app at once finds it as it was', 1, toApp, 1],
])('whoever comes back %s', async (_, minutes, comeBack, reads) => {
  const screen = await showScreen();
  if (comeBack === toScreen) await act(async () => screen.focus(false));
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + minutes * 60_000);
  await act(async () => comeBack(screen));
  clock.mockRestore();
  expect(screen.read).toHaveBeenCalledTimes(reads);
});

test('what has been changed is read again as soon as the user looks at it', async () => {
  const { read, focus } = await showScreen();
  await act(async () => focus(false));
  await act(async () => noteChange());
  expect(read).toHaveBeenCalledTimes(1);
  await act(async () => focus(true));
  expect(read).toHaveBeenCalledTimes(2);
});

test('what is being read again when its view goes is read anew only when that comes back', async () => {
  const { read, show, unmount } = await showScreen();
  read.mockImplementation(() => new Promise(() => {}));
  await act(async () => noteChange());
  await unmount();
  await act(async () => {});
  expect(read).toHaveBeenCalledTimes(2);
  await show();
  expect(read).toHaveBeenCalledTimes(3);
});
