import { getLocales } from 'expo-localization';
import { storage } from '@/platform/storage';
import english from './en.json';
import { i18n, type Locale, type TextKey, t } from './i18n';
import { LocaleStore } from './LocaleStore';
import chinese from './zh-Hans-CN.json';

jest.mock('expo-localization', () => ({ getLocales: jest.fn(() => []) }));

test.each<[string, Locale, string, Record<string, number> | undefined, string]>([
  ['a plain text', 'zh-Hans-CN', 'cancel', undefined, '取消'],
  ['the same in English', 'en', 'cancel', undefined, 'cancel'],
  ['Chinese where English has none', 'en', 'productionInbound.tab.pending', undefined, '待入库生产单'],
  ['nothing for a key of no table', 'en', 'stocktaking.plan.create.materialTypeRequired', undefined, ''],
  ['nothing for a whole section', 'en', 'login', undefined, ''],
  ['a text with its value filled in', 'zh-Hans-CN', 'login.mobile.resend', { count: 3 }, '3s 后重发'],
  [
    'a text with its quantity filled in',
    'en',
    'productionOrder.create.submitWithQty',
    { count: 3 },
    'Submit · 3 pcs',
  ],
])('looks up %s', (_, locale, key, values, text) => {
  i18n.locale = locale;
  expect(t(key as TextKey, values)).toBe(text);
});

test('all texts mark their values in the same way', () => {
  expect(JSON.stringify([chinese, english])).not.toMatch(/[^{]\{\w+\}/);
});

test.each<[string, string | null, string, Locale]>([
  ['the stored language over the device', 'en', 'zh-Hant-TW', 'en'],
  ['Chinese on a device in any Chinese', null, 'zh-Hant-TW', 'zh-Hans-CN'],
  ['English elsewhere', null, 'ka-GE', 'en'],
  ['the device over a stored text of no use', 'fr', 'zh-CN', 'zh-Hans-CN'],
])('starts with %s', async (_, stored, languageTag, locale) => {
  jest.spyOn(storage, 'get').mockResolvedValue(stored);
  jest.mocked(getLocales).mockReturnValue([{ languageTag } as ReturnType<typeof getLocales>[0]]);
  const store = new LocaleStore();
  await store.hydrate();
  expect([store.locale, i18n.locale, store.hydrated]).toEqual([locale, locale, true]);
});

test('a storage that refuses leaves the device language, and the start goes on', async () => {
  jest.spyOn(storage, 'get').mockRejectedValue(new Error('refused'));
  const store = new LocaleStore();
  await store.hydrate();
  expect(store.hydrated).toBe(true);
});
