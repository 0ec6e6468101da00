/*
 * Draws a labelled, multi-line text input with a required mark and a character counter. It keeps
 * no state: the text comes in as `value`, and each edit goes out through `onChange`, so the caller
 * has to store it for the input to change.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { TextField } from '@/components/form/TextField';

type Props = {
  label: string;
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
  /**
   * The input limits the raw text, while the counter leaves out blanks at either end. With a limit
   * of 50, two blanks followed by `ab` show as 2/50 but use up four characters.
   */
  maxLength: number;
};

/** A few words that must be given; blanks around them do not count. */
export function RemarkField({ label, placeholder, value, onChange, maxLength }: Props) {
  const styles = useStyles(createStyles);
  return (
    <View style={styles.field}>
      <Text style={styles.label}>
        {label} <Text style={styles.mark}>*</Text>
      </Text>
      <TextField
        multiline
        value={value}
        onChangeText={onChange}
        maxLength={maxLength}
        placeholder={placeholder}
        aria-label={label}
        style={styles.input}
      />
      <Text style={styles.counter}>
        {value.trim().length}/{maxLength}
      </Text>
    </View>
  );
}

const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    field: { gap: spacing.sm, padding: spacing.base },
    label: { ...text.md, color: colors.textSecondary },
    mark: { color: colors.danger },
    input: {
      flex: 0,
      minHeight: 88,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.md,
    },
    counter: { ...text.sm, textAlign: 'right', color: colors.textTertiary },
  });
