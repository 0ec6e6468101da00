import { observer } from 'mobx-react-lite';
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Icon } from '@/components/basic/Icon';
import { LoginFieldBox } from './LoginField';
import { ICON_DEFAULT, ICON_FOCUS, TEXT_PLACEHOLDER } from './loginPalette';
import type { MobileLoginStore } from './MobileLoginStore';
import { showAccountsetPickerSheet } from './showAccountsetPickerSheet';

/** The company's books that the user signs in to. */
export const AccountsetField = observer(() => {
  const store = useLocalStore<MobileLoginStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { accountsets = [], accountsetsLoading, selectedAccountset } = store;
  const hasFailed = !store.accountsets && !accountsetsLoading;
  const name = hasFailed ? t('common.retry') : selectedAccountset?.accountSetName;
  const hasChoice = accountsets.length > 1 && !accountsetsLoading;
  const choose = () =>
    showAccountsetPickerSheet({
      title: t('login.accountset.select'),
      searchPlaceholder: t('login.accountset.searchPlaceholder'),
      options: accountsets,
      selectedId: store.selectedAccountsetId,
      onSelect: ({ accountSetId }) => store.setSelectedAccountsetId(accountSetId),
    });
  return (
    <Pressable
      role="button"
      aria-label={[t('terms.accountSet'), name].filter(Boolean).join(' ')}
      disabled={!(hasChoice || hasFailed) || store.isSigningIn}
      onPress={hasFailed ? () => store.loadAccountsets() : choose}
      style={styles.field}
    >
      <LoginFieldBox icon="book">
        {accountsetsLoading ? (
          <ActivityIndicator size="small" color={ICON_FOCUS} />
        ) : (
          <Text
            numberOfLines={1}
            style={[styles.name, !name && styles.placeholder, hasFailed && styles.retry]}
          >
            {name ?? t('common.placeholder.select', { field: t('terms.accountSet') })}
          </Text>
        )}
        {hasChoice && <Icon name="chevron-down" size={16} color={ICON_DEFAULT} />}
      </LoginFieldBox>
    </Pressable>
  );
});

const createStyles = ({ text }: AppTheme) =>
  StyleSheet.create({
    // For the ring of the focus, which follows the box inside.
    field: { borderRadius: 12 },
    name: { ...text.base, flex: 1, color: 'white' },
    placeholder: { color: TEXT_PLACEHOLDER },
    retry: { color: ICON_FOCUS },
  });
