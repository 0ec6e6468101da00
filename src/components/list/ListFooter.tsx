import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import type { PagedList } from './PagedList';

type Props = {
  list: Pick<
    PagedList<unknown>,
    'rows' | 'loading' | 'hasMore' | 'isLoadingMore' | 'hasFailedMore' | 'loadMore'
  >;
  moreText?: string;
  endText?: string;
  bottomSpace: number;
};

/** Stands under the last row: the next page is coming, can be asked for, or does not exist. */
export const ListFooter = observer(({ list, moreText, endText, bottomSpace }: Props) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const { loading, isLoadingMore, hasFailedMore, hasMore } = list;
  const isEmpty = list.rows.length === 0;
  return (
    <View style={[styles.footer, { marginBottom: bottomSpace }]}>
      {isLoadingMore && <ActivityIndicator size="small" color={colors.textTertiary} />}
      {isLoadingMore && <Text style={styles.text}>{moreText ?? t('common.loadMore')}</Text>}
      {!isLoadingMore && hasFailedMore && <Text style={styles.text}>{t('common.loadFailed')}</Text>}
      {hasMore && !isLoadingMore && !loading.kind && (
        <Button
          kind="text"
          label={hasFailedMore ? t('common.retry') : t('common.loadMore')}
          onPress={() => list.loadMore()}
        />
      )}
      {!isEmpty && !hasMore && <Text style={styles.text}>{endText ?? t('common.noMore')}</Text>}
    </View>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    footer: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      padding: spacing.base,
    },
    text: { ...text.sm, color: colors.textTertiary },
  });
