import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';

type Props = {
  label: string;
  onPress: () => void;
  kind?: 'primary' | 'secondary' | 'danger' | 'dangerOutline' | 'text';
  isBusy?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A labelled button. While busy it shows a spinner and takes no press. */
export function Button({ label, onPress, kind = 'primary', isBusy = false, disabled = false, style }: Props) {
  const styles = useStyles(createStyles);
  const text = styles[`${kind}Text`];
  return (
    <Pressable
      role="button"
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        styles[kind],
        pressed && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
    >
      {isBusy && <ActivityIndicator size="small" color={text.color} />}
      <Text style={[styles.label, text]}>{label}</Text>
    </Pressable>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    button: {
      minWidth: 88,
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.sm,
      paddingVertical: spacing.sm,
      borderRadius: radius.md,
    },
    pressed: { opacity: 0.7 },
    disabled: { opacity: 0.45 },
    label: { ...text.base, flexShrink: 1, fontWeight: fontWeight.medium, textAlign: 'center' },
    primary: { backgroundColor: colors.primary },
    primaryText: { color: 'white' },
    secondary: { backgroundColor: colors.bgCard, borderWidth: 1, borderColor: colors.border },
    secondaryText: { color: colors.textPrimary },
    danger: { backgroundColor: colors.danger },
    dangerText: { color: 'white' },
    dangerOutline: { borderWidth: 1, borderColor: colors.danger },
    dangerOutlineText: { color: colors.textDanger },
    text: { minWidth: 44, paddingHorizontal: spacing.base },
    textText: { color: colors.textLink },
  });
