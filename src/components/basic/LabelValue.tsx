import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Touch } from './Touch';

type Props = {
  label: string;
  /** An empty one reads "-". */
  value?: string | number | null;
  /** The colour of the value, as for a difference. */
  color?: string;
  /** Opens what the value names: it is a link then. */
  onPress?: () => void;
  /** Takes the place of the value. */
  children?: ReactNode;
};

/** One fact of a record: its name at the left, its value at the right. */
export function LabelValue({ label, value, color, onPress, children }: Props) {
  const styles = useStyles(createStyles);
  const text = value === '' || value == null ? '-' : value;
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      {children ?? (
        <Touch role="link" onPress={onPress} style={[styles.place, !!onPress && styles.touch]}>
          <Text style={[styles.value, !!color && { color }, !!onPress && styles.link]}>{text}</Text>
        </Touch>
      )}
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
    place: { flex: 1, minWidth: 0 },
    // As high as a finger without parting the rows.
    touch: { minHeight: 44, marginVertical: -12, justifyContent: 'center' },
    value: { ...text.md, color: colors.textPrimary, textAlign: 'right' },
    link: { color: colors.textLink, textDecorationLine: 'underline' },
  });
