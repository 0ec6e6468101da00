import { autorun } from 'mobx';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

type Props = {
  /** Reads a store; when what it reads changes, this text alone redraws. */
  of: () => string;
  style?: StyleProp<TextStyle>;
};

/** A sum or a count above or below a table. It is no part of the answer to a keystroke: it follows. */
export function LiveText({ of, style }: Props) {
  const styles = useStyles(createStyles);
  const [text, setText] = useState(of);
  useEffect(() => autorun(() => setText(of()), { delay: 80 }), [of]);
  return <Light.Text style={[styles.text, style]}>{text}</Light.Text>;
}

const createStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({ text: { ...text.md, color: colors.textPrimary, fontVariant: ['tabular-nums'] } });
