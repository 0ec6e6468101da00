/*
 * Shows a filter field whose value comes from a picker that the field itself opens. The row
 * displays the stored name or value, and each pick or clear goes back through `change`.
 */
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { FieldRow } from '@/components/form/FieldRow';
import type { FieldProps, PickerField } from './filterField';

/** A value that is chosen in a picker of the feature's own. */
export function PickerFilter({ field, value, change, isLast }: FieldProps<PickerField>) {
  const { t } = useI18n();
  const { valueKey, nameKey } = field;
  const currentValue = value[valueKey];
  const currentName = nameKey && (value[nameKey] as string | undefined);
  // Writes the name along with the value, so clearing empties both keys and a pick without a name
  // can't leave the former one on show.
  const store = (picked: unknown, name?: string) =>
    change({ [valueKey]: picked, ...(nameKey && { [nameKey]: name }) });
  return (
    <FieldRow
      label={field.label}
      isLast={isLast}
      onPress={() =>
        field.open({ currentValue, currentName, filter: value }, picked => store(picked.value, picked.name))
      }
      onClear={currentName || currentValue ? () => store(undefined) : undefined}
      value={currentName || String(currentValue ?? '')}
      placeholder={field.placeholder || t('common.pleaseSelect')}
    />
  );
}
