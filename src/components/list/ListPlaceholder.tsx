import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import type { PagedList } from './PagedList';

type Props = { list: Pick<PagedList<unknown>, 'loading'>; emptyText?: string; renderEmpty?: () => ReactNode };

/** What stands in the place of the rows when there are none. */
export const ListPlaceholder = observer(({ list, emptyText, renderEmpty }: Props) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const { loading } = list;
  if (loading.showsSpinner)
    return <ActivityIndicator size="large" color={colors.primary} style={styles.place} />;
  if (loading.kind || !(loading.isLoaded || loading.error)) return null;
  // Told elsewhere or not, a failure does not mean that there is nothing.
  const failure = loading.text || (!loading.isLoaded && t('common.loadFailed'));
  if (failure) return <Text style={[styles.place, styles.failure]}>{failure}</Text>;
  if (renderEmpty) return <View style={styles.place}>{renderEmpty()}</View>;
  return <Text style={[styles.place, styles.text]}>{emptyText ?? t('common.noData')}</Text>;
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    place: { padding: spacing.xxxl },
    text: { ...text.md, textAlign: 'center', color: colors.textTertiary },
    failure: { ...text.md, textAlign: 'center', color: colors.danger },
  });
