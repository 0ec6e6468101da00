import type { ReactNode } from 'react';
import { type PressableProps, StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Icon, type IconName } from './Icon';
import { Touch } from './Touch';

type Props = Pick<PressableProps, 'role' | 'aria-checked'> & {
  label: string;
  icon?: IconName;
  /** A small line under the label. */
  description?: string;
  /** Stands at the right, before the chevron. */
  value?: string | number;
  /** Takes the place of the chevron. */
  end?: ReactNode;
  /** A row without it only informs. */
  onPress?: () => void;
  isLast?: boolean;
};

/** A row of a menu or of settings, for use inside a card. */
export function MenuRow({ label, icon, description, value, end, isLast, ...touch }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const chevron = touch.onPress && <Icon name="chevron-right" size={16} color={colors.textTertiary} />;
  return (
    <Touch {...touch} style={[styles.row, isLast && styles.last]}>
      {icon && <Icon name={icon} size={20} color={colors.textSecondary} />}
      <View style={[styles.texts, value !== undefined && styles.textsBesideValue]}>
        <Text style={styles.label}>{label}</Text>
        {!!description && <Text style={styles.description}>{description}</Text>}
      </View>
      {value !== undefined && <Text style={[styles.value, !touch.onPress && styles.fact]}>{value}</Text>}
      {end === undefined ? chevron : end}
    </Touch>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: {
      minHeight: 52,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.sm,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.divider,
    },
    last: { borderBottomWidth: 0 },
    texts: { flexGrow: 1, flexShrink: 1, gap: spacing.xxs },
    textsBesideValue: { flexGrow: 0, flexShrink: 0, maxWidth: '60%' },
    label: { ...text.base, color: colors.textPrimary },
    description: { ...text.sm, color: colors.textTertiary },
    value: { ...text.md, flexGrow: 1, flexShrink: 1, color: colors.textTertiary, textAlign: 'right' },
    fact: { color: colors.textSecondary },
  });
