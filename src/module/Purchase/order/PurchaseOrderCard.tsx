import { StyleSheet, Text, View } from 'react-native';
import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusTag } from '@/components/basic/StatusTag';
import { formatDateOnly } from '@/components/date/format';
import { RecordCard } from '@/components/record/RecordCard';
import { formatNumber } from '@/components/values/number';
import { PurchaseOrderStatusTag } from './PurchaseOrderStatusTag';

export function PurchaseOrderCard({ order, onPress }: { order: PurchaseOrderVO; onPress: () => void }) {
  const styles = useStyles(createStyles);
  const { purchaseOrderCode, createdDate, supplierName, consignFactoryId, consignFactoryName } = order;
  const consigned = ['代发', consignFactoryName].filter(Boolean).join(' · ');
  return (
    <RecordCard
      title={purchaseOrderCode}
      tag={
        !!consignFactoryId && (
          <View style={styles.consigned}>
            <StatusTag tone="warning" label={consigned} />
          </View>
        )
      }
      action={<PurchaseOrderStatusTag order={order} />}
      name={[formatDateOnly(createdDate), supplierName].filter(Boolean).join(' · ')}
      onPress={onPress}
    >
      <Text style={styles.amount}>{`¥ ${formatNumber(order.totalAmount ?? 0, 3)}`}</Text>
    </RecordCard>
  );
}

const createStyles = ({ colors, fontWeight, text }: AppTheme) =>
  StyleSheet.create({
    consigned: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-start' },
    amount: {
      ...text.base,
      fontWeight: fontWeight.semibold,
      textAlign: 'right',
      color: colors.textPrimary,
      fontVariant: ['tabular-nums'],
    },
  });
