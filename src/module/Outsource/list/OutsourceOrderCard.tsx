import { StyleSheet, Text, View } from 'react-native';
import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { ProgressBar } from '@/components/basic/ProgressBar';
import { StatusTag } from '@/components/basic/StatusTag';
import { SwipeableActionCard } from '@/components/form/SwipeableActionCard';
import { fromZvDocCaptions } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import { RecordCard } from '@/components/record/RecordCard';
import { OutsourceStatusTag } from '../OutsourceStatusTag';
import { outsourceFigures } from '../outsourceFigures';
import { outsourceLook } from '../outsourceStatus';

type Props = { order: OutsourceOrder; onPress: () => void; onVoid: () => void };

/** An outsource order in the list; a swipe to the left uncovers its voiding. */
export function OutsourceOrderCard({ order, onPress, onVoid }: Props) {
  const styles = useStyles(createStyles);
  const { colors, spacing } = useTheme();
  const { t } = useI18n();
  const { id, status, productionOrderCode } = order;
  const { sent, received, ratio, percent } = outsourceFigures(order);
  const card = (
    <RecordCard
      title={order.orderCode || '-'}
      name={`${order.styleCode || '-'} ${order.styleName ?? ''}`}
      tag={<OutsourceStatusTag status={status} dot />}
      picture={<Thumbnail size={64} pictures={fromZvDocCaptions(order.zvDocCaptions, 'centerDocIds')} />}
      onPress={onPress}
      style={styles.card}
    >
      {!!productionOrderCode && (
        <Text style={styles.fact}>
          {`${t('outsourceOrder.detail.productionBatch')}：${productionOrderCode}`}
        </Text>
      )}
      <View style={[styles.line, styles.wrapping]}>
        <Text numberOfLines={1} style={styles.fact}>
          {order.factoryName || '-'}
        </Text>
        {!!order.processName && <StatusTag tone="neutral" label={order.processName} />}
      </View>
      <Text style={styles.fact}>
        {t('terms.outsourceStatus.sent')} <Text style={styles.sent}>{sent}</Text>
        {` · ${t('terms.outsourceStatus.received')} `}
        <Text style={styles.received}>{received}</Text>
      </Text>
      <View style={styles.line}>
        <ProgressBar ratio={ratio} color={colors[outsourceLook(status).color]} style={styles.bar} />
        <Text style={styles.percent}>{`${percent}%`}</Text>
      </View>
    </RecordCard>
  );
  return (
    <View style={{ marginHorizontal: spacing.base }}>
      {status === 'CANCELLED' ? (
        card
      ) : (
        <SwipeableActionCard
          recordId={id}
          actionLabel={t('common.void')}
          marginBottom={spacing.md}
          onAction={onVoid}
        >
          {card}
        </SwipeableActionCard>
      )}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { marginHorizontal: 0 },
    line: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.sm },
    wrapping: { flexWrap: 'wrap' },
    fact: { ...text.sm, flexShrink: 1, color: colors.textSecondary },
    sent: { fontWeight: fontWeight.semibold, color: colors.primary },
    received: { fontWeight: fontWeight.semibold, color: colors.textSuccess },
    bar: { flex: 1 },
    percent: {
      ...text.sm,
      minWidth: 40,
      textAlign: 'right',
      color: colors.textSecondary,
      fontVariant: ['tabular-nums'],
    },
  });
