import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

/** A field whose controls stand under its label. */
export function FilterBlock({
  label,
  isLast,
  children,
}: PropsWithChildren<{ label: string; isLast: boolean }>) {
  const styles = useStyles(createStyles);
  return (
    <View style={[styles.block, !isLast && styles.divided]}>
      <Text style={styles.label}>{label}</Text>
      {children}
    </View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    block: { paddingHorizontal: spacing.base, paddingTop: spacing.md, paddingBottom: spacing.sm },
    divided: { borderBottomWidth: 1, borderBottomColor: colors.divider },
    label: { ...text.md, marginBottom: spacing.xs, color: colors.textSecondary },
  });
