import { StyleSheet, Text, View } from 'react-native';
import type { ProductionOrder } from '@/api/ProductionOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { ProgressBar } from '@/components/basic/ProgressBar';
import { getDeliveryCountdownText } from '@/components/date/format';
import { fromZvDocCaptions } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import { ProductionOrderStatusTag } from '../ProductionOrderStatusTag';
import { getInboundProgress, getProgressPercent, getProgressRatio } from '../progress/progress';

/** What is made, how much of it is in the warehouse and how many days are left. */
export function OrderSummaryCard({ order }: { order: ProductionOrder }) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { inboundQty, totalQty } = order;
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <View style={styles.names}>
          <Text numberOfLines={1} role="heading" style={styles.code}>
            {order.orderCode || '-'}
          </Text>
          <Text numberOfLines={1} style={styles.fact}>
            {`${order.styleCode || '-'} ${order.styleName ?? ''}`}
          </Text>
        </View>
        <ProductionOrderStatusTag status={order.status} />
      </View>
      <View style={styles.line}>
        <Thumbnail size={92} pictures={fromZvDocCaptions(order.zvDocCaptions, 'styleDocIds')} />
        <View style={styles.progress}>
          <View style={styles.spread}>
            <Text style={styles.fact}>{t('productionOrder.detail.progressLabel')}</Text>
            <Text style={styles.qty}>
              {`${getInboundProgress(inboundQty, totalQty)} ${t('terms.itemsUnit')}`}
            </Text>
          </View>
          <ProgressBar ratio={getProgressRatio(inboundQty, totalQty)} height={7} />
          <View style={styles.spread}>
            <Text style={styles.fact}>
              {t('productionOrder.detail.percentComplete', { n: getProgressPercent(inboundQty, totalQty) })}
            </Text>
            <Text style={styles.due}>{getDeliveryCountdownText(order.planDeliveryDate)}</Text>
          </View>
        </View>
      </View>
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { gap: spacing.md, padding: spacing.base },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    names: { flex: 1, gap: spacing.xs },
    code: { ...text.lg, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    progress: { flex: 1, gap: spacing.sm },
    spread: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    fact: { ...text.sm, color: colors.textSecondary },
    qty: { ...text.sm, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    due: { ...text.sm, color: colors.textWarning },
  });
