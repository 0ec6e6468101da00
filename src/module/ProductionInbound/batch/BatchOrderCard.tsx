import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { CardButton } from '@/components/basic/CardButton';
import { Icon } from '@/components/basic/Icon';
import { Touch } from '@/components/basic/Touch';
import { useFault } from '@/components/form/FormPlaces';
import { QtyGrid } from '@/components/grid/QtyGrid';
import { useShown } from '@/components/load/useShown';
import { LiveText } from '@/components/material/LiveText';
import { axesOf } from '../garments';
import type { BatchOrder } from './BatchOrder';

type Props = { order: BatchOrder };

/** One order of a run, with its colours and sizes folded away. */
export const BatchOrderCard = observer(({ order, isFaulty }: Props & { isFaulty: boolean }) => {
  useShown(order.record, order.id);
  const place = useFault(isFaulty);
  return (
    <View ref={place}>
      <Card>
        {order.record.value ? <Head order={order} /> : <Missing order={order} />}
        {order.isUnfolded && <Garments order={order} />}
      </Card>
    </View>
  );
});

const Head = observer(({ order }: Props) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const { value, loading } = order.record;
  const { orderCode, styleCode = '', styleName = '' } = value ?? {};
  const { error } = loading;
  return (
    <View style={styles.head}>
      <Touch aria-expanded={order.isUnfolded} onPress={() => order.unfold()} style={styles.names}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.title}>
            {orderCode || t('productionInbound.summary.orderPlaceholderTitle', { id: order.id })}
          </Text>
          <View style={order.isUnfolded && styles.down}>
            <Icon name="chevron-right" size={16} color={colors.textTertiary} />
          </View>
        </View>
        <Text numberOfLines={1} style={styles.note}>
          {`${styleCode} ${styleName}`.trim()}
        </Text>
        {order.canTakeIn ? (
          <LiveText
            of={() => t('productionInbound.summary.cardTotal', { n: order.totalQty })}
            style={styles.total}
          />
        ) : (
          <Text style={styles.leftOut}>没有可入库的数量，不计入本次提交</Text>
        )}
        {/* What stands here may be out of date, which stops the run. */}
        {!!error && <Text style={styles.failure}>{error}</Text>}
      </Touch>
      {order.canTakeIn && (
        <CardButton label={t('productionInbound.summary.fillAll')} onPress={() => order.fillAll()} />
      )}
      <CardButton label={t('productionInbound.summary.remove')} onPress={() => order.remove()} />
    </View>
  );
});

/** An order that is being read, or could not be. */
const Missing = observer(({ order }: Props) => {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const { error } = order.record.loading;
  return (
    <View style={styles.head}>
      <View style={styles.names}>
        <Text style={styles.title}>
          {t('productionInbound.summary.orderPlaceholderTitle', { id: order.id })}
        </Text>
        <Text style={error ? styles.failure : styles.note}>
          {error || t('productionInbound.summary.orderLoading')}
        </Text>
      </View>
      {error ? (
        <>
          <Button
            kind="text"
            label={t('productionInbound.summary.retry')}
            onPress={() => order.record.reload()}
          />
          <CardButton label={t('productionInbound.summary.remove')} onPress={() => order.remove()} />
        </>
      ) : (
        <ActivityIndicator color={colors.primary} />
      )}
    </View>
  );
});

const Garments = observer(({ order }: Props) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { rows, columns } = axesOf(order.record.value);
  if (!rows.length)
    return <Text style={[styles.empty, styles.note]}>{t('productionInbound.summary.matrixEmpty')}</Text>;
  return (
    <QtyGrid
      rows={rows}
      columns={columns}
      qty={order.qty}
      hints={order.pending}
      onChange={(colorId, sizeId, qty) => order.setQty(colorId, sizeId, qty)}
      keepNamesInView
    />
  );
});

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
    },
    names: { flex: 1, minWidth: 0, minHeight: 44 },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    title: { ...text.base, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    down: { transform: [{ rotate: '90deg' }] },
    note: { ...text.sm, color: colors.textSecondary },
    failure: { ...text.sm, color: colors.textDanger },
    leftOut: { ...text.sm, color: colors.textWarning },
    total: { ...text.sm, color: colors.textPrimary },
    empty: { padding: spacing.xl, textAlign: 'center' },
  });
