import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TickBox } from './TickBox';
import { Touch } from './Touch';

const ALL = '全选';

type Props = {
  /** How many of the rows below are ticked. */
  ticked: number;
  of: number;
  /** Ticks all rows, or takes all ticks away. */
  onChange: (isTicked: boolean) => void;
  label?: string;
  style?: StyleProp<ViewStyle>;
  /** Stands at the right, such as how many are ticked. */
  children?: ReactNode;
};

/** Stands above rows with ticks: ticks all of them, and when all are ticked takes the ticks away. */
export function TickAll({ ticked, of, onChange, label = ALL, style, children }: Props) {
  const styles = useStyles(createStyles);
  const isTicked = ticked > 0 && (ticked >= of || 'mixed');
  return (
    <Touch
      role="checkbox"
      aria-label={label === ALL ? ALL : `${ALL} ${label}`}
      aria-checked={isTicked}
      disabled={!of}
      onPress={() => onChange(isTicked !== true)}
      style={[styles.row, style]}
    >
      <TickBox isTicked={isTicked} />
      <Text style={styles.label}>{label}</Text>
      {children}
    </Touch>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    label: { ...text.md, flex: 1, color: colors.textPrimary },
  });
