import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import type { PagedList } from './PagedList';

type Props = {
  list: Pick<PagedList<unknown>, 'rows' | 'hasMore' | 'isLoadingMore'>;
  moreText?: string;
  endText?: string;
  bottomSpace: number;
};

/** Stands under the last row: the next page is coming, or there is none. */
export const ListFooter = observer(({ list, moreText, endText, bottomSpace }: Props) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const isEnd = list.rows.length > 0 && !list.hasMore;
  return (
    <View style={[styles.footer, { marginBottom: bottomSpace }]}>
      {list.isLoadingMore && <ActivityIndicator size="small" color={colors.textTertiary} />}
      {list.isLoadingMore && <Text style={styles.text}>{moreText ?? t('common.loadMore')}</Text>}
      {isEnd && !list.isLoadingMore && <Text style={styles.text}>{endText ?? t('common.noMore')}</Text>}
    </View>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    footer: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm, padding: spacing.base },
    text: { ...text.sm, color: colors.textTertiary },
  });
