import { StyleSheet, Text } from 'react-native';
import { t } from '@/app/i18n/i18n';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { showPickerModal } from './showPickerModal';

type Options = { title?: string; onSelect: (year: number) => void };

/** Offers the years from two before to four after the current one. */
export function showYearPicker({ title, onSelect }: Options) {
  const first = new Date().getFullYear() - 2;
  const rows = Array.from({ length: 7 }, (_, position) => first + position);
  return showPickerModal({
    title: title || t('yearPicker.title'),
    fetchPage: async () => ({ rows, total: rows.length }),
    keyExtractor: String,
    renderItem: ({ item }) => <Year year={item} />,
    onSelect,
  });
}

function Year({ year }: { year: number }) {
  const styles = useStyles(createStyles);
  return <Text style={styles.year}>{year}</Text>;
}

const createStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({ year: { ...text.lg, textAlign: 'center', color: colors.textPrimary } });
