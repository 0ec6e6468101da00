import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

type Props<Key extends string> = {
  tabs: { key: Key; label: string }[];
  selected: Key;
  onSelect: (key: Key) => void;
};

/** Tabs that share the width, longer labels more of it; the selected one is underlined. */
export function SegmentedTabs<Key extends string>({ tabs, selected, onSelect }: Props<Key>) {
  const styles = useStyles(createStyles);
  return (
    <View role="tablist" style={styles.bar}>
      {tabs.map(({ key, label }) => {
        const isSelected = key === selected;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onSelect(key)}
            style={styles.tab}
          >
            <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
            <View style={[styles.line, isSelected && styles.selectedLine]} />
          </Pressable>
        );
      })}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    bar: { flexDirection: 'row', backgroundColor: colors.bgCard },
    tab: {
      flexGrow: 1,
      flexShrink: 1,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'flex-end',
      paddingHorizontal: spacing.xs,
    },
    label: {
      ...text.md,
      flexGrow: 1,
      paddingTop: spacing.md,
      color: colors.textSecondary,
      textAlign: 'center',
    },
    selectedLabel: { color: colors.primary, fontWeight: fontWeight.semibold },
    line: { width: 28, height: 2, marginTop: spacing.sm, borderRadius: 1 },
    selectedLine: { backgroundColor: colors.primary },
  });
