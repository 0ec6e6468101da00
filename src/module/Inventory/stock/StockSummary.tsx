/*
 * Shows the total stock and the number of cards of one tab in a bar. Until there are totals both
 * read `-`; while the list is outdated the old figures stay, but dimmed. Quantities in different
 * units stand side by side, since they cannot be added up.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import type { StockTab } from './StockTab';
import { formatQuantity } from './stockCards';

/** What the whole question comes to, also what has not been scrolled to. */
export const StockSummary = observer(({ tab }: { tab: StockTab }) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { totals, unit, list } = tab;
  // Totals without a single quantity read as zero in the tab's unit, not as a blank. The same
  // fallback is built while `totals` is missing, but the dash below then takes its place.
  const quantities = totals?.quantities.length ? totals.quantities : [{ quantity: 0, unitName: unit }];
  // 120.5 米 and 30 件 become `120.5 米 / 30 件`. A quantity without a unit takes that of the tab, and
  // `trim` removes the space left over when neither names one.
  const stock = quantities
    .map(({ quantity, unitName }) => `${formatQuantity(quantity)} ${unitName || unit}`.trim())
    .join(' / ');
  return (
    <View style={[styles.bar, list.isOutdated && styles.outdated]}>
      <View style={styles.stock}>
        <Text style={styles.label}>{t('inventoryQuery.summary.totalStock')}</Text>
        <Text numberOfLines={2} style={styles.value}>
          {totals ? stock : '-'}
        </Text>
      </View>
      <View style={styles.count}>
        <Text style={styles.label}>{t('inventoryQuery.summary.itemCount')}</Text>
        <Text style={styles.value}>{totals?.cards ?? '-'}</Text>
      </View>
    </View>
  );
});

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      gap: spacing.base,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
      backgroundColor: colors.bgCard,
    },
    outdated: { opacity: 0.5 },
    stock: { flex: 1 },
    count: { alignItems: 'flex-end' },
    label: { ...text.sm, color: colors.textSecondary },
    value: {
      ...text.md,
      fontWeight: fontWeight.semibold,
      color: colors.textPrimary,
      fontVariant: ['tabular-nums'],
    },
  });
