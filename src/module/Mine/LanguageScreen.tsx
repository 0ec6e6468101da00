/*
 * Offers two languages by their locale codes; the chosen code goes straight to `setLocale`, and
 * the locale in use tells `ChoicePage` which is current.
 */
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { ChoicePage } from './ChoicePage';

export function LanguageScreen() {
  const { t, locale, setLocale } = useI18n();
  return (
    <ChoicePage
      title={t('setting.language.label')}
      choices={[
        { value: 'zh-Hans-CN', label: t('setting.language.zh') },
        { value: 'en', label: t('setting.language.en') },
      ]}
      current={locale}
      onChoose={setLocale}
    />
  );
}
