import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { LoadFailure } from '@/components/load/LoadFailure';
import type { PagedList } from './PagedList';

type Props = {
  list: Pick<PagedList<unknown>, 'loading' | 'hasMore' | 'isLoadingMore' | 'reload'>;
  emptyText?: string;
  renderEmpty?: () => ReactNode;
};

/** What stands in the place of the rows when there are none. */
export const ListPlaceholder = observer(({ list, emptyText, renderEmpty }: Props) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const { loading } = list;
  if (loading.kind === 'open')
    return <ActivityIndicator size="large" color={colors.primary} style={styles.place} />;
  // Nobody has said yet that there is nothing.
  if (!loading.isLoaded)
    return loading.error ? <LoadFailure reason={loading.error} onRetry={() => list.reload()} /> : null;
  // The footer tells how the list goes on.
  if (list.hasMore) return null;
  if (renderEmpty) return <View style={styles.place}>{renderEmpty()}</View>;
  return <Text style={[styles.place, styles.text]}>{emptyText ?? t('common.noData')}</Text>;
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    place: { padding: spacing.xxxl },
    text: { ...text.md, textAlign: 'center', color: colors.textTertiary },
  });
