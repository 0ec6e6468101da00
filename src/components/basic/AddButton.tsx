import { StyleSheet } from 'react-native';
import { useTheme } from '@/app/theme/useTheme';
import { Icon } from './Icon';
import { Touch } from './Touch';

/** The plus at the right of a list's header. */
export function AddButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Touch aria-label={label} onPress={onPress} style={styles.button}>
      <Icon name="plus" size={22} color={colors.primary} />
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
