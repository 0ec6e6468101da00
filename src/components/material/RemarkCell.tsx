import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TextField } from '@/components/form/TextField';
import * as Light from '@/platform/lightViews';
import { type FieldColumn, goingOn, useEntered } from './FieldColumns';

type Props = {
  /** Names the field for screen readers. */
  label: string;
  value: string | null | undefined;
  onChange: (text: string) => void;
  placeholder: string;
  maxLength?: number;
  /** Where the return key leads to the next field. */
  column?: FieldColumn;
};

/** The remark on one line of a bill. Like a `NumberCell` it is a text until somebody enters it. */
export function RemarkCell({ label, value, onChange, placeholder, maxLength, column }: Props) {
  const styles = useStyles(createStyles);
  const [isEntered, setEntered] = useEntered(column);
  if (isEntered)
    return (
      <TextField
        autoFocus
        aria-label={label}
        value={value ?? ''}
        onChangeText={onChange}
        placeholder={placeholder}
        maxLength={maxLength}
        {...goingOn(column)}
        onBlur={() => setEntered(false)}
        style={[styles.box, styles.text, styles.entry]}
      />
    );
  return (
    <Light.IdleField
      aria-label={label}
      value={value || placeholder}
      style={styles.box}
      textStyle={[styles.text, !value && styles.placeholder]}
      onEnter={() => setEntered(true)}
    />
  );
}

const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    box: {
      alignSelf: 'stretch',
      justifyContent: 'center',
      minHeight: 44,
      paddingHorizontal: spacing.sm,
      backgroundColor: colors.bgInput,
      borderStyle: 'solid',
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.sm,
    },
    text: { ...text.md, color: colors.textPrimary },
    placeholder: { color: colors.textTertiary },
    entry: { flexGrow: 0, paddingVertical: 0 },
  });
