import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { useLayer } from '@/components/overlay/Modal';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { ChipFilter } from './ChipFilter';
import { DateRangeFilter } from './DateRangeFilter';
import { filterCards } from './filterCards';
import type { FieldProps, FilterField, FilterRecord } from './filterField';
import { PickerFilter } from './PickerFilter';
import { TextFilter } from './TextFilter';

export type FilterModalOptions<Value extends object> = {
  schema: FilterField<Value>[];
  initialValue?: Value;
  /** What Reset puts in place of the edited filter; nothing set by default. */
  resetValue?: Value;
  /** Receives the edited copy. A cleared field is a key without value. */
  onConfirm: (value: Value) => void;
  /** Share of the window's width. */
  widthRatio?: number;
};

function Field({ field, ...props }: FieldProps<FilterField>) {
  switch (field.type) {
    case 'dateRange':
      return <DateRangeFilter field={field} {...props} />;
    case 'chipGroup':
      return <ChipFilter field={field} {...props} />;
    case 'picker':
      return <PickerFilter field={field} {...props} />;
    case 'text':
      return <TextFilter field={field} {...props} />;
  }
}

/** Edits a copy of a list's filter; the list hears of it only when the user confirms. */
export function FilterModal<Value extends object>({
  schema,
  initialValue,
  resetValue,
  onConfirm,
  widthRatio = 0.85,
}: FilterModalOptions<Value>) {
  const styles = useStyles(createStyles);
  const { spacing } = useTheme();
  const { t } = useI18n();
  const { hide } = useLayer();
  const { width, height } = useWindowDimensions();
  const { top, bottom, right } = useSafeAreaInsets();
  const [value, setValue] = useState<FilterRecord>({ ...initialValue });
  const change = (changes: FilterRecord) => setValue(current => ({ ...current, ...changes }));

  const size = { width: Math.round(width * widthRatio), height };
  return (
    <View style={[styles.sheet, size, { paddingTop: top, paddingRight: right }]}>
      <KeyboardAwareScrollView
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        {filterCards(schema).map(({ key, title, fields }) => (
          <Card key={key} title={title}>
            {fields.map((field, position) => (
              <Field
                key={field.key}
                field={field}
                value={value}
                change={change}
                isLast={position === fields.length - 1}
              />
            ))}
          </Card>
        ))}
      </KeyboardAwareScrollView>
      <View style={[styles.footer, { paddingBottom: spacing.md + Math.max(bottom, spacing.md) }]}>
        <Button
          kind="secondary"
          label={t('common.reset')}
          style={[styles.button, styles.reset]}
          onPress={() => setValue({ ...resetValue })}
        />
        <Button
          label={t('common.confirm')}
          style={[styles.button, styles.confirm]}
          onPress={() => {
            hide();
            onConfirm(value as Value);
          }}
        />
      </View>
    </View>
  );
}

const createStyles = ({ colors, radius, spacing }: AppTheme) =>
  StyleSheet.create({
    sheet: { backgroundColor: colors.bgPage },
    content: { paddingBottom: spacing.base },
    footer: {
      flexDirection: 'row',
      gap: spacing.md,
      paddingTop: spacing.md,
      paddingHorizontal: spacing.base,
      backgroundColor: colors.bgCard,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.border,
    },
    button: { borderRadius: radius.full },
    reset: { flex: 1, borderWidth: 0, backgroundColor: colors.bgPage },
    confirm: { flex: 2 },
  });
