/*
 * Draws a single text in the small secondary style of the theme, the same look that `RowFigures`
 * gives to its labels.
 */
import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import * as Light from '@/platform/lightViews';

/** What else is worth knowing of a row. */
export function RowNote({ text }: { text: string }) {
  const styles = useStyles(createStyles);
  return <Light.Text style={styles.note}>{text}</Light.Text>;
}

const createStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({ note: { ...text.sm, color: colors.textSecondary } });
