import { StyleSheet, Text, View } from 'react-native';
import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { ProgressBar } from '@/components/basic/ProgressBar';
import { clean } from '@/components/values/number';
import { qtyOf } from '@/components/values/quantity';

/** How much of an order has arrived. */
export function PurchaseOrderProgressCard({ order }: { order: PurchaseOrderVO }) {
  const styles = useStyles(createStyles);
  const [receivedQty, totalQty] = [order.receivedQty, order.totalQty].map(qtyOf);
  if (totalQty <= 0) return null;
  const ratio = receivedQty / totalQty;
  return (
    <Card
      title="到货进度"
      titleExtra={<Text style={styles.percent}>{`${Math.round(clean(ratio * 100))}%`}</Text>}
    >
      <View style={styles.body}>
        <ProgressBar ratio={ratio} height={7} />
        <View style={styles.texts}>
          <Text style={styles.text}>{`已入库 ${receivedQty} / 总量 ${totalQty}`}</Text>
          <Text style={styles.text}>{`剩余 ${Math.max(0, clean(totalQty - receivedQty))}`}</Text>
        </View>
      </View>
    </Card>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    percent: { ...text.md, fontWeight: fontWeight.semibold, color: colors.primary },
    body: { gap: spacing.sm, padding: spacing.base, paddingTop: spacing.md },
    texts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
    text: { ...text.sm, color: colors.textSecondary },
  });
