import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { Factory } from '@/api/FactoryApi';
import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { useNavigation } from '@/app/navigation/useNavigation';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/Card';
import { formatDateTime } from '@/components/date/format';
import { Facts, LabelValue } from '@/components/LabelValue';
import { useShown } from '@/components/load/useShown';
import type { LoadedRecord } from '@/components/record/LoadedRecord';
import { Touch } from '@/components/Touch';
import { PurchaseOrderStatusTag } from './PurchaseOrderStatusTag';

const sources: Record<string, string | undefined> = {
  PRODUCTION_ORDER: '生产单生成',
  MANUAL: '手动新建',
  BATCH: '批量生成',
};

type Props = { order: PurchaseOrderVO; factory: LoadedRecord<Factory> };

/** Who delivers, why it was ordered, and for whom. */
export function PurchaseOrderSummaryCard({ order, factory }: Props) {
  const styles = useStyles(createStyles);
  const { orderSource = '', orderSourceLabel, consignFactoryId, consignFactoryName, sourceOrderId } = order;
  return (
    <Card>
      <View style={styles.head}>
        <View style={styles.names}>
          <Text role="heading" style={styles.code}>
            {order.purchaseOrderCode}
          </Text>
          <Text style={styles.time}>{formatDateTime(order.createdDate)}</Text>
        </View>
        <PurchaseOrderStatusTag order={order} />
      </View>
      <Facts>
        <LabelValue label="供应商" value={order.supplierName} />
        <LabelValue label="来源" value={orderSourceLabel || sources[orderSource] || orderSource} />
        <LabelValue label="采购类型" value={consignFactoryId ? '代发' : '普通'} />
        {!!consignFactoryId &&
          (consignFactoryName ? (
            <LabelValue label="代发加工厂" value={consignFactoryName} />
          ) : (
            <ConsignFactory factory={factory} id={consignFactoryId} />
          ))}
        {!!consignFactoryId && !!sourceOrderId && (
          <SourceOrder id={sourceOrderId} code={order.sourceOrderCode || '-'} />
        )}
      </Facts>
    </Card>
  );
}

const ConsignFactory = observer(({ factory, id }: { factory: LoadedRecord<Factory>; id: number }) => {
  useShown(factory, id);
  return <LabelValue label="代发加工厂" value={factory.value?.factoryName} />;
});

function SourceOrder({ id, code }: { id: number; code: string }) {
  const styles = useStyles(createStyles);
  const { navigate } = useNavigation();
  return (
    <LabelValue label="关联生产单">
      <Touch role="link" onPress={() => navigate('ProductionOrderDetail', { id })} style={styles.source}>
        <Text style={styles.link}>{code}</Text>
      </Touch>
    </LabelValue>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      marginHorizontal: spacing.base,
      paddingVertical: spacing.md,
      borderBottomWidth: 1,
      borderBottomColor: colors.divider,
    },
    names: { flex: 1, gap: spacing.xxs },
    code: { ...text.lg, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    time: { ...text.sm, color: colors.textSecondary },
    // As high as a finger without parting the rows.
    source: { minWidth: 44, minHeight: 44, marginVertical: -12, justifyContent: 'center' },
    link: { ...text.md, textAlign: 'right', textDecorationLine: 'underline', color: colors.primary },
  });
