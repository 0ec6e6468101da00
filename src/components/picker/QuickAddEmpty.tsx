import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';

type Props = { keyword: string; onClose: () => void; onQuickAdd: (name: string) => void };

/** Says that no supplier was found, and offers to add one of that name. */
export function QuickAddEmpty({ keyword, onClose, onQuickAdd }: Props) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  if (!keyword) return null;
  const add = () => {
    onClose();
    onQuickAdd(keyword);
  };
  return (
    <View style={styles.empty}>
      <Text style={styles.text}>{t('supplier.list.empty')}</Text>
      <Button kind="secondary" label={t('supplierPicker.quickAdd', { keyword })} onPress={add} />
    </View>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    empty: { alignItems: 'center', gap: spacing.base },
    text: { ...text.md, color: colors.textTertiary },
  });
