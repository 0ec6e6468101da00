import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Text, View } from '@/platform/lightViews';

/** Figures of one line side by side, each under its name. */
export function Figures({ children }: { children: ReactNode }) {
  const styles = useStyles(createStyles);
  return <View style={styles.figures}>{children}</View>;
}

type Props = {
  label: string;
  /** A missing one reads "-". */
  value?: string | number;
  /** The colour of the value, as for a difference. */
  color?: string;
  /** Stands in place of the value, such as a `NumberCell`. */
  children?: ReactNode;
};

export function Figure({ label, value, color, children }: Props) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.figure}>
      <Text style={styles.label}>{label}</Text>
      {children ?? (
        <View style={styles.value}>
          <Text style={[styles.number, !!color && { color }]}>{value ?? '-'}</Text>
        </View>
      )}
    </View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    figures: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    figure: { flex: 1, minWidth: 72, gap: spacing.xxs },
    label: { ...text.sm, textAlign: 'center', color: colors.textSecondary },
    value: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
    number: { ...text.md, textAlign: 'center', color: colors.textPrimary, fontVariant: ['tabular-nums'] },
  });
