import type { ShortcutKey } from '@/components/date/shortcuts';

type FilterOption = { label: string; value: string | number };

/** A list's filter: texts, numbers and lists of chosen values by key. */
export type FilterRecord = Record<string, unknown>;

type Common = {
  /** Names the field within its schema. */
  key: string;
  label: string;
  /** Fields of one group share a card. */
  group?: string;
  cardTitle?: string;
};

type Key<Value> = keyof Value & string;

export type DateRangeField<Value = FilterRecord> = Common & {
  type: 'dateRange';
  /** The keys of both ends, "YYYY-MM-DD". */
  startKey: Key<Value>;
  endKey: Key<Value>;
  shortcuts?: ShortcutKey[];
  /** The range cannot be cleared. */
  required?: boolean;
};

export type ChipField<Value = FilterRecord> = Common & {
  type: 'chipGroup';
  valueKey: Key<Value>;
  options: FilterOption[];
  /** The value is the list of the chosen options' values. */
  multiple?: boolean;
  /** Emptied with each other choice, since they belong to the one before. */
  clears?: Key<Value>[];
};

type PickedValue = { value: unknown; name?: string };

export type PickerField<Value = FilterRecord> = Common & {
  type: 'picker';
  valueKey: Key<Value>;
  /** Holds the name that is shown for the value. */
  nameKey?: Key<Value>;
  placeholder?: string;
  /** Opens a picker of the feature's own, which calls `pick` with the choice. */
  open: (
    current: {
      currentValue: unknown;
      currentName: string | undefined;
      /** The filter as it stands in the open sheet. */
      filter: FilterRecord;
    },
    pick: (picked: PickedValue) => void,
  ) => void;
};

export type TextField<Value = FilterRecord> = Common & {
  type: 'text';
  valueKey: Key<Value>;
  placeholder?: string;
  maxLength?: number;
};

/** One entry of a filter sheet; `Value` is the list's own filter record. */
export type FilterField<Value = FilterRecord> =
  DateRangeField<Value> | ChipField<Value> | PickerField<Value> | TextField<Value>;

export type FieldProps<Field> = {
  field: Field;
  value: FilterRecord;
  /** Replaces these keys of the edited copy. */
  change: (changes: FilterRecord) => void;
  isLast: boolean;
};
