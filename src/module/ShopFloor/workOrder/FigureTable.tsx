import { StyleSheet } from 'react-native';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

type Value = string | number | null | undefined;

type FigureTableProps = {
  figures: [name: string, value: Value, color?: keyof ThemeColors][];
  /** They are what the card is about. */
  isLarge?: boolean;
};

/** Short figures side by side, each under its name; an empty one reads "-". */
export function FigureTable({ figures, isLarge = false }: FigureTableProps) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <Light.View style={styles.table}>
      {figures.map(([name, value, color = 'textPrimary']) => (
        <Light.View key={name} style={styles.column}>
          <Light.Text style={styles.name}>{name}</Light.Text>
          <Light.Text style={[styles.value, isLarge && styles.large, { color: colors[color] }]}>
            {value === '' || value == null ? '-' : value}
          </Light.Text>
        </Light.View>
      ))}
    </Light.View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    table: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      columnGap: spacing.xs,
      padding: spacing.xs,
      borderRadius: radius.sm,
      backgroundColor: colors.bgPage,
    },
    // No figure breaks in two: with enlarged text some columns take a second row.
    column: { flexGrow: 1, alignItems: 'center' },
    name: { ...text.sm, color: colors.textSecondary },
    value: {
      ...text.sm,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    large: text.lg,
  });
