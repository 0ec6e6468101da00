/*
 * Wraps the platform's text input so that the owner is told no more than what fits the limit. Text
 * beyond it is kept in local state while it may still be pinyin, and is dropped when composing
 * ends or the field is left. The owner's value is otherwise what shows, so the owner has to store
 * what `onChangeText` tells it.
 */
import { type Ref, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { resolveKeyboardType } from '@/components/values/resolveKeyboardType';
import { Composing, limitOfField, mayBeHalfTyped } from '@/platform/Composing';
import { selectingOnFocus } from '@/platform/caret';
import { useFieldLabel } from './FieldRow';
import { withinLimit } from './withinLimit';

export type TextFieldProps = Omit<TextInputProps, 'ref'> & { ref?: Ref<TextInputInstance> };

/**
 * A text field in the app's looks. It stops at `maxLength` characters, but shows half-typed pinyin beyond them:
 * that is longer than the word it becomes.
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
  // A ref, because `onChangeText` must read the current state at once, and a change of it needs no
  // render by itself.
  const isComposing = useRef(false);
  /** Shown for as long as the owner holds what fits of it. */
  const [halfTyped, setHalfTyped] = useState<{ text: string; fitting: string }>();
  return (
    <Composing
      onChange={composes => {
        isComposing.current = composes;
        // The composed word is final now, so the field goes back to showing what the owner holds.
        if (!composes) setHalfTyped(undefined);
      }}
    >
      <TextInput
        aria-label={label}
        placeholderTextColor={colors.textTertiary}
        {...input}
        {...(selectTextOnFocus ? selectingOnFocus(onFocus) : { onFocus })}
        keyboardType={resolveKeyboardType(keyboardType)}
        value={halfTyped?.fitting === value ? halfTyped.text : value}
        maxLength={limitOfField(maxLength)}
        onChangeText={text => {
          // With a limit of 3, "四面" turned into "四面tan" gives "四面t" as `fitting`. The owner stores
          // that, while the field shows all of "四面tan".
          const { text: fitting, added } = withinLimit(value, text, maxLength);
          const isHalfTyped = fitting !== text && (isComposing.current || mayBeHalfTyped(added));
          // `fitting` is kept beside the text to compare with `value`: once the owner holds
          // something else, such as after a reset, the half-typed text no longer shows.
          setHalfTyped(isHalfTyped ? { text, fitting } : undefined);
          onChangeText?.(fitting);
        }}
        onBlur={event => {
          // Half-typed text must not outlast the focus, or the field would go on showing more than
          // is stored.
          setHalfTyped(undefined);
          onBlur?.(event);
        }}
        style={[styles.field, input.multiline && styles.lines, style]}
      />
    </Composing>
  );
}

const createStyles = ({ colors, fonts, spacing, text }: AppTheme) =>
  StyleSheet.create({
    field: {
      flex: 1,
      minWidth: 0,
      minHeight: 44,
      paddingVertical: spacing.sm,
      fontSize: fonts.md,
      color: colors.textPrimary,
    },
    lines: { ...text.md, minHeight: 72, paddingTop: spacing.xs, textAlignVertical: 'top' },
  });
