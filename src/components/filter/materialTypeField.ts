import { t } from '@/app/i18n/i18n';
import { MATERIAL_TYPES, materialTypeText } from '@/components/material/materialKind';
import type { ChipField } from './filterField';

/** Fabric or accessories, in a filter sheet. */
export const materialTypeField = <Value extends { materialType?: unknown }>(
  field: Omit<ChipField<Value>, 'key' | 'type' | 'valueKey' | 'options'>,
): ChipField<Value> => ({
  ...field,
  key: 'materialType',
  type: 'chipGroup',
  valueKey: 'materialType',
  options: MATERIAL_TYPES.map(value => ({ value, label: materialTypeText(value, t) })),
});
