import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Text, View } from '@/platform/lightViews';
import { formatRate, rateColor } from './figures';

type Rate = number | null | undefined;

type BarProps = { rate: Rate; height?: number /** The filled part ends straight. */; isSquare?: boolean };

/** Takes the room that its row leaves. */
export function RateBar({ rate, height = 6, isSquare }: BarProps) {
  const { colors } = useTheme();
  const borderRadius = height / 2;
  const width = `${Math.min(Math.max(rate ?? 0, 0), 100)}%` as const;
  const fill = { width, height, borderRadius: isSquare ? 0 : borderRadius };
  return (
    <View style={[styles.track, { height, borderRadius, backgroundColor: colors.divider }]}>
      <View style={[fill, { backgroundColor: colors[rateColor(rate)] }]} />
    </View>
  );
}

const styles = StyleSheet.create({ track: { flex: 1, overflow: 'hidden' } });

/** A rate in a row of a report: its name, the bar, and the figure. */
export function RateLine({ label, ...bar }: BarProps & { label: string }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <View style={styles.line}>
      <Text style={styles.label}>{label}</Text>
      <RateBar {...bar} />
      <Text style={[styles.value, { color: colors[rateColor(bar.rate)] }]}>{formatRate(bar.rate)}</Text>
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    label: { ...text.sm, color: colors.textSecondary },
    value: {
      ...text.md,
      minWidth: 56,
      textAlign: 'right',
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
  });
