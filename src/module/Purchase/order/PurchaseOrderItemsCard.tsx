import { StyleSheet, Text, View } from 'react-native';
import type { PurchaseOrderItemVO, PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/Card';
import { MaterialLine } from '@/components/material/MaterialLine';
import { clean, formatNumber } from '@/components/number';

/** What is ordered, and how much of each line has arrived. */
export function PurchaseOrderItemsCard({ order: { items = [], totalAmount } }: { order: PurchaseOrderVO }) {
  const styles = useStyles(createStyles);
  if (!items.length) return null;
  return (
    <Card title={`采购明细 · ${items.length} 项`}>
      {items.map(item => (
        <Line key={item.id} item={item} />
      ))}
      <View style={styles.total}>
        <Text style={styles.totalLabel}>合计</Text>
        <Text style={styles.totalAmount}>{`¥ ${formatNumber(totalAmount ?? 0, 3)}`}</Text>
      </View>
    </Card>
  );
}

function Line({ item }: { item: PurchaseOrderItemVO }) {
  const styles = useStyles(createStyles);
  const { quantity, receivedQty = 0, purchaseUnitName, unitPrice, amount } = item;
  return (
    <MaterialLine
      line={item}
      pictureSize={56}
      end={
        <View style={styles.end}>
          <Text style={styles.amount}>{`¥ ${formatNumber(amount ?? 0, 3)}`}</Text>
          <Text style={styles.price}>{`¥${unitPrice ?? 0} × ${quantity}`}</Text>
        </View>
      }
    >
      {receivedQty > 0 && (
        <View style={styles.received}>
          <Text style={styles.receivedText}>{`已入库 ${receivedQty} ${purchaseUnitName ?? ''}`}</Text>
          <Text style={styles.receivedText}>{`剩 ${Math.max(0, clean(quantity - receivedQty))}`}</Text>
        </View>
      )}
    </MaterialLine>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    end: { alignItems: 'flex-end', gap: spacing.xxs },
    amount: { ...text.md, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    price: { ...text.sm, textAlign: 'right', color: colors.textSecondary },
    received: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
      paddingHorizontal: spacing.sm,
      paddingVertical: spacing.xs,
      borderRadius: radius.sm,
      backgroundColor: colors.successLight,
    },
    receivedText: { ...text.sm, color: colors.textSuccess },
    total: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      gap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.md,
    },
    totalLabel: { ...text.md, color: colors.textSecondary },
    totalAmount: { ...text.base, fontWeight: fontWeight.semibold, color: colors.danger },
  });
