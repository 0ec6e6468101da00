import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

/** Tells what the rows of a drill-down are about; it stays above them. */
export function SummaryLine({ text }: { text: string }) {
  const styles = useStyles(createStyles);
  return <Text style={styles.line}>{text}</Text>;
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    line: {
      ...text.sm,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
      color: colors.textSecondary,
      backgroundColor: colors.bgCard,
    },
  });
