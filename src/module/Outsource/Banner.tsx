/*
 * Draws a bordered notice in one of two tones.
 */
import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

/** What to know before filling in the form below. */
export function Banner({ tone, text }: { tone: 'warning' | 'danger'; text: string }) {
  // The tone is itself the name of a style, so a further tone needs an entry of the same name
  // below.
  const styles = useStyles(createStyles);
  return <Text style={[styles.banner, styles[tone]]}>{text}</Text>;
}

/**
 * `overflow` clips the background to the rounded corners, which iOS does not do for a text by
 * itself.
 */
const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    banner: {
      ...text.sm,
      marginHorizontal: spacing.base,
      marginTop: spacing.md,
      padding: spacing.md,
      borderWidth: 1,
      borderRadius: radius.md,
      overflow: 'hidden',
    },
    warning: { borderColor: colors.warning, color: colors.textWarning, backgroundColor: colors.warningLight },
    danger: { borderColor: colors.danger, color: colors.textDanger, backgroundColor: colors.dangerLight },
  });
