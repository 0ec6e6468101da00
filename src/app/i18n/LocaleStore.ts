import { makeAutoObservable, runInAction } from 'mobx';
import { singleton } from '@/app/storeContainer';
import { deviceLanguage } from '@/platform/deviceLocale';
import { storage } from '@/platform/storage';
import { i18n, type Locale } from './i18n';

const STORAGE_KEY = 'app.locale';

export function detectSystemLocale(): Locale {
  return /^zh/i.test(deviceLanguage()) ? 'zh-Hans-CN' : 'en';
}

@singleton()
export class LocaleStore {
  locale: Locale = i18n.locale;
  hydrated = false;

  constructor() {
    makeAutoObservable(this);
  }

  async hydrate() {
    const stored = await storage.get(STORAGE_KEY).catch(() => null);
    runInAction(() => {
      this.use(stored === 'en' || stored === 'zh-Hans-CN' ? stored : detectSystemLocale());
      this.hydrated = true;
    });
  }

  async setLocale(locale: Locale) {
    this.use(locale);
    await storage.set(STORAGE_KEY, locale);
  }

  private use(locale: Locale) {
    this.locale = locale;
    i18n.locale = locale;
  }
}
