/*
 * Draws the framed inputs of the sign-in. LoginFieldBox puts an icon and a border around any
 * children and can be used alone, while LoginField places a TextInput in it and keeps the focus
 * state that lights up the frame.
 */
import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Icon, type IconName } from '@/components/basic/Icon';
import { resolveKeyboardType } from '@/components/values/resolveKeyboardType';
import { FOCUS_BLUE, ICON_DEFAULT, ICON_FOCUS, TEXT_PLACEHOLDER } from './loginPalette';

/** The frame of everything that is filled in to sign in. */
export function LoginFieldBox({
  icon,
  isFocused,
  children,
}: {
  icon: IconName;
  /**
   * Left out, the frame and its icon keep their resting colours.
   */
  isFocused?: boolean;
  children: ReactNode;
}) {
  const styles = useStyles(createStyles);
  return (
    <View style={[styles.box, isFocused && styles.focusedBox]}>
      <Icon name={icon} size={14} color={isFocused ? ICON_FOCUS : ICON_DEFAULT} />
      {children}
    </View>
  );
}

/**
 * The ref is not taken out by LoginField, so it reaches the TextInput with the other props and
 * lets a caller focus it.
 */
type Props = TextInputProps & { icon: IconName; ref?: Ref<TextInputInstance> };

/** A field for digits, unless told otherwise. */
export function LoginField({ icon, ...input }: Props) {
  const styles = useStyles(createStyles);
  const [isFocused, setFocused] = useState(false);
  // The order around the spread matters. What stands before it is a default that a caller may
  // replace, such as keyboardType; what follows wins, so an onFocus, onBlur or style passed in has
  // no effect. The placeholder doubles as the accessible name, because there is no visible label.
  return (
    <LoginFieldBox icon={icon} isFocused={isFocused}>
      <TextInput
        aria-label={input.placeholder}
        placeholderTextColor={TEXT_PLACEHOLDER}
        selectionColor={ICON_FOCUS}
        keyboardAppearance="dark"
        keyboardType={resolveKeyboardType('number-pad')}
        // After a refusal the user goes on typing.
        blurOnSubmit={false}
        {...input}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
    </LoginFieldBox>
  );
}

/**
 * Only the font size follows the theme; the colours are fixed. In the input, minWidth 0 lets a
 * long text shrink within the row instead of pushing the frame wider.
 */
const createStyles = ({ fonts }: AppTheme) =>
  StyleSheet.create({
    box: {
      flexShrink: 1,
      flexGrow: 1,
      minHeight: 50,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      paddingHorizontal: 14,
      borderWidth: 1,
      borderColor: 'rgba(255,255,255,0.1)',
      borderRadius: 12,
      backgroundColor: 'rgba(6,20,43,0.8)',
    },
    focusedBox: { borderColor: FOCUS_BLUE, boxShadow: '0 0 0 3px rgba(22,119,255,0.25)' },
    input: {
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      padding: 0,
      fontSize: fonts.base,
      color: 'white',
      // The frame shows the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
  });
