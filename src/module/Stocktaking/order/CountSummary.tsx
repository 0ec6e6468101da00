import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { differenceColor, qtyText, signedQty } from '../difference';
import type { StocktakingOrderEditStore } from './StocktakingOrderEditStore';

/** What the lines of a count come to. */
export const CountSummary = observer(({ store }: { store: StocktakingOrderEditStore }) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const { items, totalQty, totalDiffQty } = store;
  return (
    <Text style={styles.summary}>
      {t('stocktaking.order.edit.summaryItemCount', { count: items.length })}
      {'  '}
      {t('stocktaking.order.edit.summaryTotalQty', { qty: qtyText(totalQty) })}
      {'  '}
      <Text style={{ color: differenceColor(totalDiffQty, colors) }}>
        {t('stocktaking.order.edit.summaryDiffQty', { qty: signedQty(totalDiffQty) })}
      </Text>
    </Text>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    summary: {
      ...text.md,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.base,
      color: colors.textPrimary,
      backgroundColor: colors.bgCard,
      fontVariant: ['tabular-nums'],
    },
  });
