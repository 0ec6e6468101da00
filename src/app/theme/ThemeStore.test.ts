import { Appearance, AppState, type AppStateStatus } from 'react-native';
import { storage } from '@/platform/storage';
import { ThemeStore } from './ThemeStore';

const changeListeners: Record<string, (state?: AppStateStatus) => void> = {};

function look(scheme: 'light' | 'dark') {
  jest.spyOn(Appearance, 'getColorScheme').mockReturnValue(scheme);
  changeListeners.appearance?.();
}

function bringTo(state: AppStateStatus) {
  AppState.currentState = state;
  changeListeners.app(state);
}

beforeEach(() => {
  AppState.currentState = 'active';
  jest.spyOn(Appearance, 'addChangeListener').mockImplementation(listener => {
    changeListeners.appearance = listener as () => void;
    return { remove() {} };
  });
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeListeners.app = listener as () => void;
    return { remove() {} };
  });
});

test.each<[string | null, 'light' | 'dark', boolean]>([
  [null, 'dark', true],
  ['system', 'light', false],
  ['light', 'dark', false],
  ['dark', 'light', true],
  ['blue', 'dark', true],
])('the kept mode %s on a %s system', async (kept, scheme, isDark) => {
  look(scheme);
  jest.spyOn(storage, 'get').mockResolvedValue(kept);
  const store = new ThemeStore();
  expect(store.theme.isDark).toBe(false);
  await store.hydrate();
  expect(store.theme.isDark).toBe(isDark);
});

test('follows the system, but not while the app is in the background', async () => {
  look('light');
  jest.spyOn(storage, 'get').mockRejectedValue(new Error('refused'));
  const store = new ThemeStore();
  await store.hydrate();
  look('dark');
  expect(store.theme.isDark).toBe(true);
  bringTo('background');
  look('light');
  expect(store.theme.isDark).toBe(true);
  bringTo('active');
  expect(store.theme.isDark).toBe(false);
});
