import { materialNumber, materialTypeOf } from '@/components/material/materialKind';
import { showMaterialWarehousePicker } from '@/components/picker/showMaterialWarehousePicker';
import type { PickerField } from './filterField';

/**
 * A warehouse in a filter sheet. Offers those for the kind of material that is chosen in the same sheet under
 * `materialType`, and all of them while none is.
 */
export const warehouseField = <Value>(
  field: Omit<PickerField<Value>, 'type' | 'open'>,
): PickerField<Value> => ({
  ...field,
  type: 'picker',
  open: ({ filter }, pick) => {
    const type = materialTypeOf(filter.materialType);
    showMaterialWarehousePicker({
      materialType: type && materialNumber(type),
      onSelect: ({ id, name }) => pick({ value: id, name }),
    });
  },
});
