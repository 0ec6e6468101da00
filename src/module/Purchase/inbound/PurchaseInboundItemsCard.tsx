import { StyleSheet, Text, View } from 'react-native';
import type { PurchaseInboundItemVO } from '@/api/PurchaseInboundApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/Card';
import { MaterialLine } from '@/components/material/MaterialLine';
import { clean, formatNumber } from '@/components/number';
import { signed, withUnit } from '@/components/quantity';

/** What has arrived, beside what was to come. */
export function PurchaseInboundItemsCard({ items }: { items: readonly PurchaseInboundItemVO[] }) {
  return (
    <Card title={`入库明细 · ${items.length} 项`}>
      {items.map((item, at) => (
        <Line key={item.id} item={item} isLast={at === items.length - 1} />
      ))}
    </Card>
  );
}

function Line({ item, isLast }: { item: PurchaseInboundItemVO; isLast: boolean }) {
  const styles = useStyles(createStyles);
  const { quantity, planQty = 0, purchaseUnitName, unitPrice, amount, batchNo } = item;
  return (
    <MaterialLine
      line={item}
      pictureSize={56}
      note={batchNo && `批次：${batchNo}`}
      end={
        <View style={styles.end}>
          <Text style={styles.amount}>{`¥ ${formatNumber(amount ?? 0, 3)}`}</Text>
          <Text style={styles.price}>{`¥${unitPrice ?? 0} × ${withUnit(quantity, purchaseUnitName)}`}</Text>
        </View>
      }
      isLast={isLast}
    >
      {planQty > 0 && (
        <View style={styles.plan}>
          <Text style={styles.planned}>{`计划 ${withUnit(planQty, purchaseUnitName)}`}</Text>
          <Difference value={clean(quantity - planQty)} />
        </View>
      )}
    </MaterialLine>
  );
}

function Difference({ value }: { value: number }) {
  const styles = useStyles(createStyles);
  if (value === 0) return <Text style={styles.same}>✓ 数量一致</Text>;
  return value > 0 ? (
    <Text style={styles.more}>{`多收 ${signed(value)}`}</Text>
  ) : (
    <Text style={styles.less}>{`差异 ${signed(value)}`}</Text>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    end: { alignItems: 'flex-end', gap: spacing.xxs },
    amount: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    price: { ...text.sm, textAlign: 'right', color: colors.textSecondary },
    plan: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
      paddingHorizontal: spacing.sm,
      paddingVertical: spacing.xs,
      borderRadius: radius.sm,
      backgroundColor: colors.bgPage,
    },
    planned: { ...text.sm, color: colors.textSecondary },
    same: { ...text.sm, color: colors.textSuccess },
    more: { ...text.sm, color: colors.textDanger },
    less: { ...text.sm, color: colors.textWarning },
  });
