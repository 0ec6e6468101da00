import { StyleSheet } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useTheme } from '@/app/theme/useTheme';
import { RoundMark } from '@/components/basic/RoundMark';
import { Touch } from '@/components/basic/Touch';

/** Takes a colour or a size out of the form. */
export function RemoveButton({ name, onPress }: { name: string; onPress: () => void }) {
  const { colors } = useTheme();
  const { t } = useI18n();
  return (
    <Touch aria-label={`${t('common.delete')} ${name}`.trim()} onPress={onPress} style={styles.button}>
      <RoundMark label="−" color={colors.textDanger} backgroundColor={colors.dangerLight} />
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, minHeight: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
});
