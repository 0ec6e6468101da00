import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { ProductionOrderStatus } from '@/api/ProductionOrder';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';
import { SteadyRows } from '@/components/list/SteadyRows';
import { Missing } from '@/components/load/Loaded';
import { NotUpdated } from '@/components/load/NotUpdated';
import { useShown } from '@/components/load/useShown';
import { Page } from '@/components/page/Page';
import { RefreshScrollView } from '@/components/page/RefreshScrollView';
import { ProductionOrderCard } from '../card/ProductionOrderCard';
import { useProductionOrderChipActions } from '../card/useProductionOrderChipActions';
import { type Counts, ProductionHubStore } from './ProductionHubStore';

const ProductionHub = observer(() => {
  const store = useLocalStore<ProductionHubStore>();
  const { counts, recent, consignSummaries } = store;
  const styles = useStyles(createStyles);
  const { navigate } = useNavigation();
  const showChipActions = useProductionOrderChipActions();
  useShown(counts);
  useShown(recent);
  const refresh = () => store.refresh();
  return (
    <Page title="生产管理" leftItemHidden>
      <RefreshScrollView isRefreshing={recent.loading.kind === 'refresh'} onRefresh={refresh}>
        <Text role="heading" style={styles.heading}>
          生产进度概览
        </Text>
        <StatusCounts counts={counts.value} />
        {recent.value && <NotUpdated shown={store} />}
        <View style={styles.headingRow}>
          <Text role="heading" style={styles.heading}>
            最近生产单
          </Text>
          <Touch role="link" onPress={() => navigate('ProductionOrderList')} style={styles.link}>
            <Text style={styles.linkText}>查看全部 ›</Text>
          </Touch>
        </View>
        {!recent.value && <Missing record={{ loading: recent.loading, reload: refresh }} />}
        {recent.value?.length === 0 && <Text style={styles.empty}>暂无生产单</Text>}
        <SteadyRows of={recent}>
          {recent.value?.map(order => (
            <ProductionOrderCard
              key={order.id}
              item={order}
              consignSummary={consignSummaries.of(order)}
              onPress={() => navigate('ProductionOrderDetail', { id: order.id })}
              onChipPress={chip => showChipActions(order, chip)}
            />
          ))}
        </SteadyRows>
      </RefreshScrollView>
    </Page>
  );
});

export const ProductionHubScreen = withLocalStore(ProductionHub, ProductionHubStore);

const cells: { status: ProductionOrderStatus; label: string; color: keyof ThemeColors }[] = [
  { status: 'IN_PROGRESS', label: '进行中', color: 'primary' },
  { status: 'COMPLETED', label: '已完成', color: 'success' },
  { status: 'ORDERED', label: '待排产', color: 'warning' },
  { status: 'CANCELLED', label: '已取消', color: 'textTertiary' },
];

function StatusCounts({ counts }: { counts?: Counts }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <View style={styles.counts}>
      {cells.map(({ status, label, color }, position) => (
        <View key={status} style={[styles.cell, position > 0 && styles.divided]}>
          <Text style={[styles.count, { color: colors[color] }]}>{counts?.[status] ?? '—'}</Text>
          <Text style={styles.label}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    headingRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    heading: {
      ...text.base,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.md,
      fontWeight: fontWeight.semibold,
      color: colors.textPrimary,
    },
    link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.base },
    linkText: { ...text.md, color: colors.textLink },
    counts: {
      flexDirection: 'row',
      marginHorizontal: spacing.base,
      paddingVertical: spacing.base,
      borderRadius: radius.lg,
      backgroundColor: colors.bgCard,
    },
    cell: { flex: 1, alignItems: 'center', gap: spacing.xs, paddingHorizontal: spacing.xs },
    divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.border },
    count: { ...text.xxl, fontWeight: fontWeight.bold },
    label: { ...text.sm, color: colors.textSecondary, textAlign: 'center' },
    empty: { ...text.md, padding: spacing.xxl, textAlign: 'center', color: colors.textTertiary },
  });
