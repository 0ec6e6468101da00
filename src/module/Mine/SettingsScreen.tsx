/*
 * Lists the settings as rows and puts the ways to leave the account below them. Language, theme
 * and the about page are opened by navigation, while the log upload, signing out and deactivating
 * are handed to `SettingsScreenStore`, which asks and reports by itself. The values in the rows
 * are read from the global stores and the locale, so they are up to date when the user comes back
 * from a choice.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { appNameAndVersion } from '@/app/appVersion';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useGlobalData, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ThemeStore } from '@/app/theme/ThemeStore';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { UserStore } from '@/app/UserStore';
import { Card } from '@/components/basic/Card';
import { Icon } from '@/components/basic/Icon';
import { MenuRow } from '@/components/basic/MenuRow';
import { Touch } from '@/components/basic/Touch';
import { FormPage } from '@/components/form/FormPage';
import { copyText } from '@/components/message/copyText';
import { SettingsScreenStore } from './SettingsScreenStore';

const Setting = observer(() => {
  const store = useLocalStore<SettingsScreenStore>();
  // `isReviewAccount` decides whether the button for deactivating is there at all; signing out is
  // offered to everybody.
  const { user, isReviewAccount } = useGlobalData(UserStore);
  // The mode completes a translation key, 'dark' giving 'setting.theme.dark', so a new mode needs
  // a text under that name.
  const { mode } = useGlobalData(ThemeStore);
  const { colors } = useTheme();
  const { navigate } = useNavigation();
  // The language row tells only 'en' from the rest: any other locale is labelled as Chinese.
  const { t, locale } = useI18n();
  // When missing or empty, the row shows a dash and has no copy button, so the dash itself can
  // never be copied.
  const customerId = user?.partialCode;
  return (
    <FormPage title={t('setting.title')}>
      <Card>
        <MenuRow
          label={t('setting.partialCode')}
          value={customerId || '-'}
          end={!!customerId && <CopyButton text={customerId} />}
        />
        <MenuRow label={t('setting.uploadLog')} onPress={() => store.uploadLog()} />
        <MenuRow
          label={t('setting.language.label')}
          value={t(locale === 'en' ? 'setting.language.en' : 'setting.language.zh')}
          onPress={() => navigate('Language')}
        />
        <MenuRow
          label={t('setting.theme.label')}
          value={t(`setting.theme.${mode}`)}
          onPress={() => navigate('Theme')}
        />
        <MenuRow label={t('setting.currentVersion')} value={appNameAndVersion} isLast />
      </Card>
      <Card>
        <MenuRow label={t('about.title')} onPress={() => navigate('About')} isLast />
      </Card>
      <LeaveButton label={t('mine.logout')} color={colors.danger} onPress={() => store.signOut()} />
      {isReviewAccount && (
        <LeaveButton
          label={t('mine.deactivate')}
          color={colors.textSecondary}
          onPress={() => store.deactivate()}
        />
      )}
    </FormPage>
  );
});

/**
 * Supplies the store that `useLocalStore` reads above; `Setting` is not meant to be rendered
 * without it.
 */
export const SettingsScreen = withLocalStore(Setting, SettingsScreenStore);

/**
 * An icon alone says nothing to a screen reader, hence the translated label on the touch area.
 */
function CopyButton({ text }: { text: string }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  return (
    <Touch aria-label={t('copy')} onPress={() => copyText(text)} style={styles.copy}>
      <Icon name="copy" size={16} color={colors.textTertiary} />
    </Touch>
  );
}

/**
 * Gives each way of leaving a card of its own. The colour comes from the caller and is put after
 * `leaveText`, so it wins over any colour set there.
 */
function LeaveButton({ label, color, onPress }: { label: string; color: string; onPress: () => void }) {
  const styles = useStyles(createStyles);
  return (
    <Card>
      <Touch onPress={onPress} style={styles.leave}>
        <Text style={[styles.leaveText, { color }]}>{label}</Text>
      </Touch>
    </Card>
  );
}

/**
 * The sums behind `copy`: a width of 44 less 14 on either side leaves 16, exactly the icon's size,
 * so the row lays it out as if it were the bare icon. Whoever changes the icon's size must change
 * the horizontal margin with it.
 */
const createStyles = ({ spacing, text }: AppTheme) =>
  StyleSheet.create({
    leave: { minHeight: 52, alignItems: 'center', justifyContent: 'center', padding: spacing.sm },
    leaveText: text.base,
    // As wide as a finger without making the row taller or moving the icon.
    copy: {
      width: 44,
      height: 44,
      marginVertical: -spacing.sm,
      marginHorizontal: -14,
      alignItems: 'center',
      justifyContent: 'center',
    },
  });
