import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { type Target, useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { Touch } from '@/components/basic/Touch';
import { atFactories, type HomeScreenStore } from './HomeScreenStore';

type Counter = { label: string; count?: number | null; color: keyof ThemeColors; opens: Target };

/** How much there is to do, each figure with the way to its list. */
export const Counters = observer(() => {
  const { counts } = useLocalStore<HomeScreenStore>();
  const { navigate } = useNavigation();
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { pendingCount, inProgressCount, outsourceInTransitCount, stockAlertCount } = counts.value ?? {};
  const counters: Counter[] = [
    { label: '待排产', count: pendingCount, color: 'textPrimary', opens: ['PendingScheduleList'] },
    {
      label: '生产中',
      count: inProgressCount,
      color: 'textPrimary',
      opens: ['ProductionOrderList', { initialStatuses: ['IN_PROGRESS'] }],
    },
    {
      label: '外协在途',
      count: outsourceInTransitCount,
      color: 'accentPurple',
      opens: ['OutsourceOrderList', { initialStatusList: atFactories }],
    },
    { label: '库存预警', count: stockAlertCount, color: 'danger', opens: ['InventoryAlertList'] },
  ];
  const isLong = counters.some(({ count }) => String(count).length > 5);
  return (
    <Card style={styles.card}>
      {counters.map(({ label, count, color, opens }, position) => (
        <Touch
          key={label}
          onPress={() => navigate(...opens)}
          style={[styles.counter, position > 0 && styles.divided]}
        >
          <Text style={[styles.count, isLong && styles.smaller, { color: colors[color] }]}>
            {count ?? '—'}
          </Text>
          <Text style={styles.label}>{label}</Text>
        </Touch>
      ))}
    </Card>
  );
});

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { flexDirection: 'row', marginTop: 0, paddingVertical: spacing.sm },
    counter: { flex: 1, alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.sm },
    divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.border },
    count: { ...text.xxl, fontWeight: fontWeight.bold },
    smaller: text.lg,
    label: { ...text.sm, color: colors.textSecondary, textAlign: 'center' },
  });
