import { StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Icon, type IconName } from './Icon';
import { Touch } from './Touch';

/** What the list below leaves free at its end, as its `bottomSpace`, so that the button covers no row. */
export const FLOATING_SPACE = 88;

type Props = { label: string; icon?: IconName; onPress: () => void };

/** The main action of a list, at the lower right of its page. */
export function FloatingButton({ label, icon = 'plus', onPress }: Props) {
  const styles = useStyles(createStyles);
  return (
    <Touch onPress={onPress} style={styles.button}>
      <Icon name={icon} size={20} color="white" />
      <Text style={styles.label}>{label}</Text>
    </Touch>
  );
}

const createStyles = ({ colors, fontWeight, radius, shadow, spacing, text }: AppTheme) =>
  StyleSheet.create({
    button: {
      position: 'absolute',
      right: spacing.base,
      bottom: spacing.lg,
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.lg,
      borderRadius: radius.full,
      backgroundColor: colors.primary,
      ...shadow.md,
    },
    label: { ...text.base, fontWeight: fontWeight.medium, color: 'white' },
  });
