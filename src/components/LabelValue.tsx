import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';

type Props = {
  label: string;
  /** An empty one reads "-". */
  value?: string | number | null;
  /** Takes the place of the value. */
  children?: ReactNode;
};

/** One fact of a record: its name at the left, its value at the right. */
export function LabelValue({ label, value, children }: Props) {
  const styles = useStyles(createStyles);
  const text = value === '' || value == null ? '-' : value;
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      {children ?? <Text style={styles.value}>{text}</Text>}
    </View>
  );
}

/** Facts in a column, for use inside a card. */
export function Facts({ children }: PropsWithChildren) {
  const { spacing } = useTheme();
  return <View style={{ paddingVertical: spacing.sm }}>{children}</View>;
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      gap: spacing.md,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
    },
    label: { ...text.md, minWidth: 72, maxWidth: '50%', color: colors.textSecondary },
    value: { ...text.md, flex: 1, minWidth: 0, color: colors.textPrimary, textAlign: 'right' },
  });
