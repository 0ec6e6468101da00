import { StyleSheet } from 'react-native';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Text, View } from '@/platform/lightViews';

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
    <View style={styles.table}>
      {figures.map(([name, value, color = 'textPrimary']) => (
        <View key={name} style={styles.column}>
          <Text style={styles.name}>{name}</Text>
          <Text style={[styles.value, isLarge && styles.large, { color: colors[color] }]}>
            {value === '' || value == null ? '-' : value}
          </Text>
        </View>
      ))}
    </View>
  );
}

type FactProps = { name: string; value?: string /** Takes a whole line. */; isWide?: boolean };

/** A fact in a line of its own or beside another one. */
export function SmallFact({ name, value, isWide = false }: FactProps) {
  const styles = useStyles(createStyles);
  return (
    <View style={[styles.fact, isWide && styles.wide]}>
      <Text style={styles.name}>{name}</Text>
      <Text numberOfLines={1} style={styles.factValue}>
        {value || '-'}
      </Text>
    </View>
  );
}

export const SmallFacts = ({ children }: { children: React.ReactNode }) => (
  <View style={facts.lines}>{children}</View>
);

const facts = StyleSheet.create({ lines: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 } });

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    table: {
      flexDirection: 'row',
      paddingVertical: spacing.xs,
      borderRadius: radius.sm,
      backgroundColor: colors.bgPage,
    },
    column: { flex: 1, alignItems: 'center' },
    name: { ...text.sm, color: colors.textSecondary },
    value: {
      ...text.sm,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    large: text.lg,
    fact: { flexDirection: 'row', flexGrow: 1, flexBasis: '40%', gap: spacing.xs },
    wide: { flexBasis: '100%' },
    factValue: { ...text.sm, flex: 1, color: colors.textPrimary },
  });
