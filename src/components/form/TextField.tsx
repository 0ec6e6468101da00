import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { resolveKeyboardType } from '@/components/resolveKeyboardType';
import { selectingOnFocus } from '@/platform/caret';
import { useFieldLabel } from './FieldRow';

export type TextFieldProps = Omit<TextInputProps, 'ref'> & { ref?: Ref<TextInputInstance> };

/**
 * A text field in the app's looks. Its owner never gets more than `maxLength` characters, but the field
 * shows what is typed until it loses the focus: half-typed pinyin is longer than the word it becomes.
 */
export function TextField({
  value = '',
  maxLength,
  keyboardType,
  selectTextOnFocus,
  onChangeText,
  onFocus,
  onBlur,
  style,
  ...input
}: TextFieldProps) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const label = useFieldLabel();
  const [typed, setTyped] = useState(value);
  // Half of an emoji or of a rare character is none.
  const cut = (text: string) => text.slice(0, maxLength).replace(/[\uD800-\uDBFF]$/, '');
  return (
    <TextInput
      aria-label={label}
      placeholderTextColor={colors.textTertiary}
      {...input}
      {...(selectTextOnFocus ? selectingOnFocus(onFocus) : { onFocus })}
      keyboardType={resolveKeyboardType(keyboardType)}
      value={cut(typed) === value ? typed : value}
      onChangeText={text => {
        setTyped(text);
        onChangeText?.(cut(text));
      }}
      onBlur={event => {
        setTyped(value);
        onBlur?.(event);
      }}
      style={[styles.field, input.multiline && styles.lines, style]}
    />
  );
}

const createStyles = ({ colors, fonts, spacing }: AppTheme) =>
  StyleSheet.create({
    field: {
      flex: 1,
      minWidth: 0,
      minHeight: 44,
      paddingVertical: spacing.sm,
      fontSize: fonts.md,
      color: colors.textPrimary,
    },
    lines: { minHeight: 72, paddingTop: spacing.xs, textAlignVertical: 'top' },
  });
