import { StyleSheet, Text, View } from 'react-native';
import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { clean, formatNumber } from '@/components/values/number';
import { withUnit } from '@/components/values/quantity';
import { Arrival, PurchaseLine } from '../PurchaseLine';

/** What is ordered, and how much of each line has arrived. */
export function PurchaseOrderItemsCard({ order: { items = [], totalAmount } }: { order: PurchaseOrderVO }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  if (!items.length) return null;
  return (
    <Card title={`采购明细 · ${items.length} 项`}>
      {items.map(item => {
        const { id, quantity = 0, receivedQty = 0, purchaseUnitName } = item;
        return (
          <PurchaseLine key={id} line={item} qty={String(quantity)}>
            {receivedQty > 0 && (
              <Arrival
                text={`已入库 ${withUnit(receivedQty, purchaseUnitName)}`}
                rest={`剩 ${Math.max(0, clean(quantity - receivedQty))}`}
                color={colors.textSuccess}
                isGreen
              />
            )}
          </PurchaseLine>
        );
      })}
      <View style={styles.total}>
        <Text style={styles.totalLabel}>合计</Text>
        <Text style={styles.totalAmount}>{`¥ ${formatNumber(totalAmount ?? 0, 3)}`}</Text>
      </View>
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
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
