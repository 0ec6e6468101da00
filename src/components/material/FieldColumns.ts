import { Keyboard } from 'react-native';
import type { MaterialRow } from './materialRow';

/** Lets the return key lead down a column of a table, from a field to that of the next row. */
export class FieldColumns {
  /** As they stand in the table. */
  rows: readonly MaterialRow[] = [];
  private readonly fields = new Map<string, () => void>();

  /** What a field needs to know to be part of a column. */
  of(column: string, row: MaterialRow) {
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
  private goOn(column: string, row: MaterialRow) {
    const next = this.rows.slice(this.rows.indexOf(row) + 1);
    const enter = next.map(other => this.fields.get(nameOf(column, other))).find(Boolean);
    if (enter) enter();
    else Keyboard.dismiss();
  }
}

export type FieldColumn = ReturnType<FieldColumns['of']>;

const nameOf = (column: string, { rowKey }: MaterialRow) => `${column} ${rowKey}`;
