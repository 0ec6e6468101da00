/*
 * Draws a rounded row with a search icon that holds no real text input. A tap on the text calls
 * `onPress`, and what was found comes back through `value`. The clear button is a sibling of that
 * touch area and not its child, so clearing does not also call `onPress`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Icon } from '@/components/basic/Icon';
import { Touch } from '@/components/basic/Touch';

/**
 * An empty `value` counts as none: the placeholder is shown in its paler colour and the clear
 * button is not drawn.
 */
type Props = { placeholder: string; value?: string; onPress: () => void; onClear: () => void };

/** Looks like a search field, and opens where the one record is found that the report is about. */
export function SearchField({ placeholder, value, onPress, onClear }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  return (
    <View style={styles.field}>
      <Touch onPress={onPress} style={styles.text}>
        <Icon name="search" size={18} color={colors.textTertiary} />
        <Text numberOfLines={1} style={[styles.value, !value && styles.placeholder]}>
          {value || placeholder}
        </Text>
      </Touch>
      {!!value && (
        <Touch aria-label={t('common.clear')} onPress={onClear} style={styles.clear}>
          <Text style={styles.placeholder}>×</Text>
        </Touch>
      )}
    </View>
  );
}

/**
 * The text takes the room that the 44 wide clear button leaves. `placeholder` also styles the ×.
 */
const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    field: { flex: 1, flexDirection: 'row', borderRadius: radius.full, backgroundColor: colors.bgInput },
    text: {
      flex: 1,
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
    },
    value: { ...text.md, flex: 1, color: colors.textPrimary },
    placeholder: { ...text.md, color: colors.textTertiary },
    clear: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  });
