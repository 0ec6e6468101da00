import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Button } from './Button';
import { Icon, type IconName } from './Icon';

type Props = {
  title: string;
  /** Left out when it says the same as the title, as for failures without words. */
  description?: string;
  icon?: IconName;
  /** The button shows only when both are given. */
  actionText?: string;
  onAction?: () => void;
};

/** Stands where there is nothing to show yet, or where loading failed. */
export function EmptyView({ title, description, icon = 'clipboard', actionText, onAction }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  return (
    <View style={styles.block}>
      <View style={styles.picture}>
        <Icon name={icon} size={32} color={colors.textTertiary} />
      </View>
      <Text style={styles.title}>{title}</Text>
      {!!description && description !== title && <Text style={styles.description}>{description}</Text>}
      {!!actionText && onAction && <Button label={actionText} onPress={onAction} style={styles.action} />}
    </View>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    block: {
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.xl,
      paddingVertical: spacing.xxxl,
    },
    picture: {
      width: 72,
      height: 72,
      alignItems: 'center',
      justifyContent: 'center',
      marginBottom: spacing.xs,
      borderRadius: 24,
      backgroundColor: colors.bgDisabled,
    },
    title: { ...text.base, fontWeight: fontWeight.semibold, color: colors.textPrimary, textAlign: 'center' },
    description: { ...text.md, color: colors.textSecondary, textAlign: 'center' },
    action: { marginTop: spacing.sm, borderRadius: radius.full, paddingHorizontal: spacing.xl },
  });
