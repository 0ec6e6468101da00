/*
 * Lays out the figures of one row as label and value pairs in a wrapping grid of two or three
 * columns. A figure may name a theme colour for its value; without one it takes the primary text
 * colour.
 */
import { StyleSheet } from 'react-native';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

/**
 * The label doubles as the React key, so two figures of one row must not share it. A null or
 * undefined value draws nothing behind its label, so a dash has to come from the caller.
 */
type Figure = [label: string, value: string | number | null | undefined, color?: keyof ThemeColors];

/** The figures of one row beside each other, each behind its name. */
export function RowFigures({ figures, columns = 2 }: { figures: Figure[]; columns?: 2 | 3 }) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <Light.View style={styles.grid}>
      {figures.map(([label, value, color = 'textPrimary']) => (
        <Light.View key={label} style={[styles.figure, columns === 3 && styles.narrow]}>
          <Light.Text style={styles.label}>{label}</Light.Text>
          <Light.Text style={[styles.value, { color: colors[color] }]}>{value}</Light.Text>
        </Light.View>
      ))}
    </Light.View>
  );
}

/**
 * Widths are minimums: `narrow` follows `figure` in the style array and so replaces only its 50%
 * with 33.3%.
 */
const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.xs },
    // A long figure takes more room, and the next one a line of its own.
    figure: {
      minWidth: '50%',
      maxWidth: '100%',
      flexDirection: 'row',
      alignItems: 'baseline',
      gap: spacing.xs,
      paddingRight: spacing.sm,
    },
    narrow: { minWidth: '33.3%' },
    label: { ...text.sm, color: colors.textSecondary },
    value: {
      ...text.md,
      flexShrink: 1,
      fontWeight: fontWeight.medium,
      fontVariant: ['tabular-nums'],
    },
  });
