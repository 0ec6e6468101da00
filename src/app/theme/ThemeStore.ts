import { makeAutoObservable, runInAction } from 'mobx';
import { Appearance, AppState } from 'react-native';
import { singleton } from '@/app/storeContainer';
import { storage } from '@/platform/storage';
import { darkTheme, lightTheme } from './themes';

const modes = ['light', 'dark', 'system'] as const;
export type ThemeMode = (typeof modes)[number];

const STORAGE_KEY = 'app.themeMode';
const systemScheme = () => (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light');

@singleton()
export class ThemeStore {
  mode: ThemeMode = 'system';
  systemScheme: 'light' | 'dark' = systemScheme();
  hydrated = false;

  constructor() {
    makeAutoObservable(this);
    // The system reports passing changes while it takes pictures of apps in the background.
    Appearance.addChangeListener(() => AppState.currentState === 'active' && this.followSystem());
    AppState.addEventListener('change', state => state === 'active' && this.followSystem());
  }

  get theme() {
    if (!this.hydrated) return lightTheme;
    return (this.mode === 'system' ? this.systemScheme : this.mode) === 'dark' ? darkTheme : lightTheme;
  }

  followSystem() {
    this.systemScheme = systemScheme();
  }

  async hydrate() {
    const stored = await storage.get(STORAGE_KEY).catch(() => null);
    runInAction(() => {
      this.mode = modes.find(mode => mode === stored) ?? this.mode;
      this.hydrated = true;
    });
  }

  async setMode(mode: ThemeMode) {
    this.mode = mode;
    await storage.set(STORAGE_KEY, mode);
  }
}
