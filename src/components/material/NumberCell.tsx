import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TextField } from '@/components/form/TextField';
import { useNumberEntry } from '@/components/form/useNumberEntry';
import * as Light from '@/platform/lightViews';
import { type FieldColumn, goingOn, useEntered } from './FieldColumns';

type Props = {
  /** Names the field for screen readers. */
  label: string;
  /** Owners keep what was typed or the number. A number is never negative; a text is for the form to check. */
  value: string | number | null | undefined;
  onChange: (text: string, value: number | undefined) => void;
  placeholder?: string;
  disabled?: boolean;
  /** Whenever it is another object, the user is led into the field. */
  call?: object;
  /** Where the return key leads to the next field. */
  column?: FieldColumn;
};

/**
 * A boxed quantity or price in a row of a bill. It is a text until somebody enters it: hundreds of text
 * fields would slow down every keystroke in one of them.
 */
export function NumberCell({ label, value, onChange, placeholder = '0', disabled, call, column }: Props) {
  const styles = useStyles(createStyles);
  const [isEntered, setEntered] = useEntered(column, disabled);
  useEffect(() => {
    if (call) setEntered(true);
  }, [call, setEntered]);
  const text = String(value ?? '');
  if (isEntered)
    return (
      <Entry
        label={label}
        value={value}
        onChange={onChange}
        placeholder={placeholder}
        column={column}
        onLeave={() => setEntered(false)}
      />
    );
  return (
    <Light.IdleField
      aria-label={label}
      aria-disabled={disabled}
      value={text || placeholder}
      style={[styles.box, disabled && styles.disabled]}
      textStyle={[styles.text, !text && styles.placeholder, disabled && styles.disabledText]}
      onEnter={() => setEntered(true)}
    />
  );
}

function Entry({ label, value, onChange, placeholder, column, onLeave }: Props & { onLeave: () => void }) {
  const styles = useStyles(createStyles);
  const { onBlur, ...entry } = useNumberEntry(value, onChange, number =>
    typeof value !== 'string' && number < 0 ? undefined : number,
  );
  return (
    <TextField
      {...entry}
      selectTextOnFocus
      autoFocus
      aria-label={label}
      placeholder={placeholder}
      {...goingOn(column)}
      onBlur={() => {
        onBlur();
        onLeave();
      }}
      style={[styles.box, styles.text, styles.entry]}
    />
  );
}

const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    box: {
      alignSelf: 'stretch',
      justifyContent: 'center',
      minHeight: 44,
      paddingHorizontal: spacing.xs,
      backgroundColor: colors.bgInput,
      borderStyle: 'solid',
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.sm,
    },
    disabled: { backgroundColor: colors.bgDisabled },
    text: { ...text.md, color: colors.textPrimary, textAlign: 'center', fontVariant: ['tabular-nums'] },
    placeholder: { color: colors.textTertiary },
    disabledText: { color: colors.textSecondary },
    entry: { flexGrow: 0, paddingVertical: 0 },
  });
