/*
 * Edits one text key of a filter as it is typed: the input shows what `value` holds, and each new
 * text goes back through `change`, where an emptied input is stored as undefined instead of an
 * empty string.
 */
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { FieldRow } from '@/components/form/FieldRow';
import { RightAlignedTextInput } from '@/components/form/RightAlignedTextInput';
import type { FieldProps, TextField } from './filterField';

export function TextFilter({ field, value, change, isLast }: FieldProps<TextField>) {
  const { t } = useI18n();
  return (
    <FieldRow label={field.label} isLast={isLast}>
      <RightAlignedTextInput
        aria-label={field.label}
        value={String(value[field.valueKey] ?? '')}
        onChangeText={text => change({ [field.valueKey]: text || undefined })}
        placeholder={field.placeholder || t('common.pleaseSelect')}
        maxLength={field.maxLength}
        returnKeyType="search"
      />
    </FieldRow>
  );
}
