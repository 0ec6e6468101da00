import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { formatRate, rateColor } from './figures';
import { RateBar } from './RateBar';
import type { KeyFigure } from './ReportDescription';

/** The figures that a report begins with, two beside each other. */
export function KeyFigures({ figures }: { figures: KeyFigure[] }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <View style={styles.grid}>
      {figures.map(({ label, value, note, color }) => (
        <View key={label} style={[styles.card, styles.figure, { borderLeftColor: colors[color] }]}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
          <Text style={styles.note}>{note}</Text>
        </View>
      ))}
    </View>
  );
}

type RateProps = { label: string; note?: string; rate: number | null | undefined; color: keyof ThemeColors };

/** The rate that sums a report up. */
export function RateCard({ label, note, rate, color }: RateProps) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { borderLeftColor: colors[color] }]}>
      <View style={styles.line}>
        <Text style={styles.label}>{label}</Text>
        <Text style={[styles.value, { color: colors[rateColor(rate)] }]}>{formatRate(rate)}</Text>
      </View>
      <View style={styles.line}>
        <RateBar rate={rate} height={8} />
      </View>
      {!!note && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    card: {
      gap: spacing.xs,
      padding: spacing.md,
      borderLeftWidth: 3,
      borderRadius: radius.md,
      backgroundColor: colors.bgCard,
    },
    figure: { flexGrow: 1, flexBasis: '40%' },
    line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
    label: { ...text.sm, flexShrink: 1, color: colors.textSecondary },
    value: {
      ...text.xl,
      fontWeight: fontWeight.bold,
      color: colors.textPrimary,
      fontVariant: ['tabular-nums'],
    },
    note: { ...text.sm, color: colors.textSecondary },
  });
