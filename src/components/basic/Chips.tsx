import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

type Chip = {
  key: string;
  label: string;
  isActive: boolean;
  onPress: () => void;
  /** Its own ground while it is active. */
  color?: string;
};

type Props = {
  chips: Chip[];
  /** They stand on no card. */
  isOnPage?: boolean;
  /** They stand at the right, as in a form row. */
  isRight?: boolean;
  /** The theme's `primary` unless given. */
  activeColor?: string;
};

/** Small choices in rows that wrap. */
export function Chips({ chips, isOnPage, isRight, activeColor }: Props) {
  const styles = useStyles(createStyles);
  const activeLook = (color = activeColor) => [styles.active, !!color && { backgroundColor: color }];
  return (
    <View style={[styles.chips, isRight && styles.right]}>
      {chips.map(({ key, label, isActive, onPress, color }) => (
        <Pressable key={key} role="button" aria-pressed={isActive} onPress={onPress} style={styles.touchArea}>
          <View
            style={[
              styles.chip,
              isOnPage && styles.onPage,
              isRight && styles.inRow,
              isActive && activeLook(color),
            ]}
          >
            <Text style={[styles.label, isActive && styles.activeLabel]}>{label}</Text>
          </View>
        </Pressable>
      ))}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
    right: { justifyContent: 'flex-end' },
    touchArea: { minHeight: 44, justifyContent: 'center' },
    chip: {
      minWidth: 64,
      minHeight: 32,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderRadius: radius.full,
      backgroundColor: colors.bgPage,
    },
    onPage: { backgroundColor: colors.bgCard },
    // Three short ones find room beside their label on a small phone.
    inRow: { minWidth: 52 },
    active: { backgroundColor: colors.primary },
    label: { ...text.sm, color: colors.textPrimary },
    activeLabel: { fontWeight: fontWeight.bold, color: colors.textInverse },
  });
