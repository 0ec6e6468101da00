import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Touch } from '@/components/basic/Touch';

type Tab = { label: string; isActive?: boolean; onPress: () => void };

/** Ranges of days in one row, the narrowest phone included. */
export function DateTabs({ tabs }: { tabs: Tab[] }) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.row}>
      {tabs.map(({ label, isActive = false, onPress }) => (
        <Touch key={label} aria-pressed={isActive} onPress={onPress} style={styles.touchArea}>
          <View style={[styles.tab, isActive && styles.active]}>
            <Text style={[styles.label, isActive && styles.activeLabel]}>{label}</Text>
          </View>
        </Touch>
      ))}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: spacing.xs, paddingHorizontal: spacing.base, paddingTop: spacing.sm },
    touchArea: { flex: 1, minHeight: 44, justifyContent: 'center' },
    tab: {
      minHeight: 32,
      justifyContent: 'center',
      paddingVertical: spacing.xs,
      borderRadius: radius.full,
      backgroundColor: colors.bgCard,
    },
    active: { backgroundColor: colors.warning },
    label: { ...text.sm, textAlign: 'center', color: colors.textPrimary },
    activeLabel: { fontWeight: fontWeight.bold, color: 'white' },
  });
