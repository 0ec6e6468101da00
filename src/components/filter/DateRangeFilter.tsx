import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Chips } from '@/components/basic/Chips';
import { formatDateOnly } from '@/components/date/format';
import { computeShortcutRange, isShortcutMatch } from '@/components/date/shortcuts';
import { showDatePickerModal } from '@/components/date/showDatePickerModal';
import { FilterBlock } from './FilterBlock';
import type { DateRangeField, FieldProps } from './filterField';

/** Two days and the shortcuts that set both. They are not compared: the owner decides about a reversed range. */
export function DateRangeFilter({ field, value, change, isLast }: FieldProps<DateRangeField>) {
  const { startKey, endKey, shortcuts = [], required } = field;
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const start = value[startKey] as string | undefined;
  const end = value[endKey] as string | undefined;

  const box = (key: string, day: string | undefined, which: 'start' | 'end') => (
    <Pressable
      role="button"
      aria-label={`${field.label} ${t(`filterModal.dateRange.${which}Placeholder`)} ${day ?? ''}`}
      style={styles.touchArea}
      onPress={() =>
        showDatePickerModal({
          initialValue: day,
          title: t(`filterModal.dateRange.${which}Title`),
          onConfirm: picked => change({ [key]: picked }),
        })
      }
    >
      <View style={styles.box}>
        <Text style={day ? styles.day : styles.placeholder}>
          {formatDateOnly(day, t(`filterModal.dateRange.${which}Placeholder`))}
        </Text>
      </View>
    </Pressable>
  );

  return (
    <FilterBlock label={field.label} isLast={isLast}>
      {shortcuts.length > 0 && (
        <Chips
          chips={shortcuts.map(key => ({
            key,
            label: t(`filterModal.shortcut.${key}`),
            isActive: isShortcutMatch(key, { start, end }),
            onPress: () => {
              const range = computeShortcutRange(key);
              change({ [startKey]: range.start, [endKey]: range.end });
            },
          }))}
        />
      )}
      <View style={styles.range}>
        {box(startKey, start, 'start')}
        <Text style={styles.placeholder}>—</Text>
        {box(endKey, end, 'end')}
      </View>
      {!required && !!(start || end) && (
        <Pressable
          role="button"
          style={styles.clear}
          onPress={() => change({ [startKey]: undefined, [endKey]: undefined })}
        >
          <Text style={styles.clearText}>{t('common.clear')}</Text>
        </Pressable>
      )}
    </FilterBlock>
  );
}

const createStyles = ({ colors, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    range: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    touchArea: { flex: 1, minHeight: 44, justifyContent: 'center' },
    box: {
      minHeight: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
      backgroundColor: colors.bgPage,
    },
    day: { ...text.md, color: colors.textPrimary },
    placeholder: { ...text.md, color: colors.textTertiary },
    clear: {
      alignSelf: 'flex-end',
      minWidth: 44,
      minHeight: 44,
      alignItems: 'flex-end',
      justifyContent: 'center',
    },
    clearText: { ...text.sm, color: colors.textLink },
  });
