import { StyleSheet } from 'react-native';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Text } from '@/platform/lightViews';

/** What else is worth knowing of a row. */
export function RowNote({ text }: { text: string }) {
  const styles = useStyles(createStyles);
  return <Text style={styles.note}>{text}</Text>;
}

const createStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({ note: { ...text.sm, color: colors.textSecondary } });
