import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Lets the return key lead down a column of a table, from a field to that of the next row. */
export class FieldColumns {
  /** Their keys, as they stand in the table. */
  rows: readonly string[] = [];
  private readonly fields = new Map<string, () => void>();

  /** What a field needs to know to be part of a column. */
  of(column: string, row: string) {
    return {
      join: (enter: () => void) => {
        const name = nameOf(column, row);
        this.fields.set(name, enter);
        return () => void this.fields.delete(name);
      },
      goOn: () => this.goOn(column, row),
    };
  }

  /** Rows that take no entry are passed over; behind the last one the keyboard goes. */
  private goOn(column: string, row: string) {
    const next = this.rows.slice(this.rows.indexOf(row) + 1);
    const enter = next.map(other => this.fields.get(nameOf(column, other))).find(Boolean);
    if (enter) enter();
    else Keyboard.dismiss();
  }
}

export type FieldColumn = ReturnType<FieldColumns['of']>;

const nameOf = (column: string, row: string) => `${column} ${row}`;

/** For a cell that is a text until somebody enters it, with a finger or from the field above. */
export function useEntered(column?: FieldColumn, disabled?: boolean) {
  const [isEntered, setEntered] = useState(false);
  useEffect(() => {
    if (!disabled) return column?.join(() => setEntered(true));
  }, [column, disabled]);
  return [isEntered && !disabled, setEntered] as const;
}

/** Spread over the text field of an entered cell. */
export const goingOn = (column?: FieldColumn) =>
  column && ({ returnKeyType: 'next', blurOnSubmit: false, onSubmitEditing: column.goOn } as const);
