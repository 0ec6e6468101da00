import { Chips } from '@/components/basic/Chips';
import { FilterBlock } from './FilterBlock';
import type { ChipField, FieldProps } from './filterField';

/** One choice, or several of them; a tap on a chosen one takes it back. */
export function ChipFilter({ field, value, change, isLast }: FieldProps<ChipField>) {
  const { valueKey, options, multiple, clears = [] } = field;
  const stored = value[valueKey];
  const chosen = multiple ? ((stored as unknown[] | undefined) ?? []) : [stored];

  const choose = (choice: unknown) =>
    change({ ...Object.fromEntries(clears.map(key => [key, undefined])), [valueKey]: choice });

  const toggle = (option: string | number) => {
    const rest = chosen.filter(other => other !== option);
    const isAdded = rest.length === chosen.length;
    if (!multiple) return choose(isAdded ? option : undefined);
    const next = isAdded ? [...chosen, option] : rest;
    choose(next.length ? next : undefined);
  };

  return (
    <FilterBlock label={field.label} isLast={isLast}>
      <Chips
        chips={options.map(option => ({
          key: String(option.value),
          label: option.label,
          isActive: chosen.includes(option.value),
          onPress: () => toggle(option.value),
        }))}
      />
    </FilterBlock>
  );
}
