/*
 * Offers the light, dark and system themes and hands the chosen mode to the global `ThemeStore`.
 * Being an observer, it reads `mode` from that store instead of keeping a copy, so the mark
 * follows the store.
 */
import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useGlobalData } from '@/app/storeContainer';
import { ThemeStore } from '@/app/theme/ThemeStore';
import { ChoicePage } from './ChoicePage';

export const ThemeScreen = observer(() => {
  const theme = useGlobalData(ThemeStore);
  const { t } = useI18n();
  return (
    <ChoicePage
      title={t('setting.theme.label')}
      choices={[
        { value: 'light', label: t('setting.theme.light') },
        { value: 'dark', label: t('setting.theme.dark') },
        { value: 'system', label: t('setting.theme.system'), description: t('setting.theme.systemDesc') },
      ]}
      current={theme.mode}
      onChoose={mode => theme.setMode(mode)}
    />
  );
});
