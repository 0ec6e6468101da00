/*
 * Draws the blue button of the sign-in, with a spinner in place of the label while busy. Being
 * busy does not block presses by itself, so the caller has to pass disabled as well.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { FOCUS_BLUE, FOCUS_BLUE_DEEP } from './loginPalette';

type Props = { label: string; onPress: () => void; isBusy: boolean; disabled: boolean };

export function PrimaryButton({ label, onPress, isBusy, disabled }: Props) {
  const styles = useStyles(createStyles);
  // The aria-label keeps the button's name while the spinner replaces the text. In the style list
  // disabled comes last, so its opacity of 0.5 wins over the 0.8 of a press.
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={isBusy}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, disabled && styles.disabled]}
    >
      {isBusy ? <ActivityIndicator size="small" color="white" /> : <Text style={styles.label}>{label}</Text>}
    </Pressable>
  );
}

/**
 * The minimum height keeps the button from shrinking when the smaller spinner takes the label's
 * place.
 */
const createStyles = ({ fontWeight, text }: AppTheme) =>
  StyleSheet.create({
    button: {
      minHeight: 50,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backgroundColor: FOCUS_BLUE,
      backgroundImage: `linear-gradient(to bottom right, ${FOCUS_BLUE}, ${FOCUS_BLUE_DEEP})`,
      boxShadow: '0 6px 18px rgba(22,119,255,0.35)',
    },
    pressed: { opacity: 0.8 },
    disabled: { opacity: 0.5 },
    label: { ...text.base, fontWeight: fontWeight.semibold, color: 'white' },
  });
