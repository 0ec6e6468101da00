import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { goingOnAtEnd } from '@/platform/caret';
import { TextField, type TextFieldProps } from './TextField';

/** The text field of a form row: typing goes on after the last character, or takes its place with `selectTextOnFocus`. */
export function RightAlignedTextInput({ ref, value = '', onFocus, style, ...input }: TextFieldProps) {
  const field = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => field.current as TextInputInstance);
  return (
    <TextField
      {...input}
      {...(input.selectTextOnFocus ? { onFocus } : goingOnAtEnd(field, value, onFocus))}
      ref={field}
      value={value}
      style={[style, styles.right]}
    />
  );
}

const styles = StyleSheet.create({
  // As high as a finger without making its row higher, and with room for the ring of the focus.
  right: { marginVertical: -6, marginRight: -6, paddingRight: 6, textAlign: 'right' },
});
