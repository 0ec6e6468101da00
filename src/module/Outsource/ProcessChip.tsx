/*
 * Draws a small label for a process name.
 */
import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

/** The process that a factory does. */
export function ProcessChip({ name }: { name?: string }) {
  const styles = useStyles(createStyles);
  // An undefined or empty name renders nothing, so callers need no check of their own.
  return !!name && <Text style={styles.chip}>{name}</Text>;
}

/**
 * `alignSelf` keeps the chip as wide as its text instead of stretching across a column.
 */
const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    chip: {
      ...text.xs,
      alignSelf: 'flex-start',
      paddingHorizontal: spacing.sm,
      paddingVertical: spacing.xxs,
      borderRadius: radius.sm,
      color: colors.textLink,
      backgroundColor: colors.primaryLight,
      overflow: 'hidden',
    },
  });
