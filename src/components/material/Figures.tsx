import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

/** Figures of one line side by side, each under its name. */
export function Figures({ children }: { children: ReactNode }) {
  const styles = useStyles(createStyles);
  return <Light.View style={styles.figures}>{children}</Light.View>;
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
    <Light.View style={styles.figure}>
      <Light.Text style={styles.label}>{label}</Light.Text>
      {children ?? (
        <Light.View style={styles.value}>
          <Light.Text style={[styles.number, !!color && { color }]}>{value ?? '-'}</Light.Text>
        </Light.View>
      )}
    </Light.View>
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
