import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { ProgressBar } from '@/components/basic/ProgressBar';
import * as Light from '@/platform/lightViews';
import { formatRate, rateColor } from './figures';

type Rate = number | null | undefined;

type BarProps = { rate: Rate; height?: number; isSquare?: boolean };

/** Takes the room that its row leaves. */
export function RateBar({ rate, ...look }: BarProps) {
  const { colors } = useTheme();
  return (
    <ProgressBar {...look} ratio={(rate ?? 0) / 100} color={colors[rateColor(rate)]} style={styles.bar} />
  );
}

const styles = StyleSheet.create({ bar: { flex: 1 } });

/** A rate in a row of a report: its name, the bar, and the figure. */
export function RateLine({ label, ...bar }: BarProps & { label: string }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <Light.View style={styles.line}>
      <Light.Text style={styles.label}>{label}</Light.Text>
      <RateBar {...bar} />
      <Light.Text style={[styles.value, { color: colors[rateColor(bar.rate)] }]}>
        {formatRate(bar.rate)}
      </Light.Text>
    </Light.View>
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
