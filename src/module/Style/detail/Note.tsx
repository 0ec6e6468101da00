import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

/** All that a tab says when it has nothing to show. */
export function Note({ text }: { text: string }) {
  const styles = useStyles(createStyles);
  return <Text style={styles.note}>{text}</Text>;
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    note: { ...text.md, padding: spacing.xxxl, textAlign: 'center', color: colors.textSecondary },
  });
