import { observer } from 'mobx-react-lite';
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { useGlobalData } from '@/app/storeContainer';
import { i18n, type Locale, type Translate } from './i18n';
import { LocaleStore } from './LocaleStore';

type I18n = { locale: Locale; setLocale: (locale: Locale) => Promise<void>; t: Translate };

const I18nContext = createContext<I18n | undefined>(undefined);

/** Hands the language to every view below; all of them redraw when it changes. */
export const AppLocaleProvider = observer(({ children }: PropsWithChildren) => {
  const store = useGlobalData(LocaleStore);
  const { locale } = store;
  const value = useMemo<I18n>(
    // A new `t` for each language, so that whatever was worked out with the old one is worked out again.
    () => ({
      locale,
      setLocale: next => store.setLocale(next),
      t: (key, values) => i18n.t(key, values),
    }),
    [locale, store],
  );
  return <I18nContext.Provider value={value}>{children}</I18nContext.Provider>;
});

export function useI18n(): I18n {
  const provided = useContext(I18nContext);
  return (
    provided ?? {
      locale: i18n.locale,
      setLocale: async locale => {
        i18n.locale = locale;
      },
      t: i18n.t,
    }
  );
}
