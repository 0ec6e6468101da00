import { type New, type Row, refuse } from './domain.ts';

interface Table {
  title: string;
  rows: Row[];
  byId: Map<number, Row>;
  /** Field → value → rows, made when first asked for and dropped with the next change of the table. */
  indexes: Map<string, Map<unknown, Row[]>>;
}

const IDS_PER_SERIES = 100_000;

/** All records of one business server. Change them only through here, and replace lists instead of editing them. */
export class Db {
  private tables = new Map<string, Table>();
  private series = new Map<string, number>();
  private codes = new Map<string, number>();
  private sums = new Map<string, unknown>();
  private undo?: (() => void)[];
  private raised = new Set<Row>();
  private firstId: number;
  /** What the second company's codes begin with. */
  readonly codePrefix: string;

  constructor(titles: Record<string, string>, firstId: number, codePrefix: string) {
    this.firstId = firstId;
    this.codePrefix = codePrefix;
    for (const [name, title] of Object.entries(titles)) {
      this.tables.set(name, { title, rows: [], byId: new Map(), indexes: new Map() });
      this.series.set(name, this.firstId + this.series.size * IDS_PER_SERIES);
    }
  }

  /** Every record, oldest first. */
  all<T extends Row>(table: string) {
    return this.table(table).rows as readonly Row[] as readonly T[];
  }

  find<T extends Row>(table: string, id: unknown) {
    return this.table(table).byId.get(Number(id)) as T | undefined;
  }

  get<T extends Row>(table: string, id: unknown) {
    return this.find<T>(table, id) ?? refuse(404, `${this.titleOf(table)}不存在或已删除`);
  }

  /** The records whose field has this value, without looking through the table. */
  where<T extends Row>(table: string, field: keyof T & string, value: unknown) {
    const { indexes, rows } = this.table(table);
    let index = indexes.get(field);
    if (!index) {
      index = Map.groupBy(rows, row => row[field as keyof Row] as unknown);
      indexes.set(field, index);
    }
    return (index.get(value) ?? []) as readonly Row[] as readonly T[];
  }

  add<T extends Row>(table: string, fields: New<T>) {
    const { rows, byId } = this.table(table);
    const row: Row = { id: 0, ver: 1, ...fields };
    row.id = fields.id ?? this.nextId(table);
    this.numberLines(table, row);
    rows.push(row);
    byId.set(row.id, row);
    if (this.undo) this.raised.add(row);
    this.changed(table, () => {
      rows.splice(rows.indexOf(row), 1);
      byId.delete(row.id);
    });
    return row as T;
  }

  /** Lays the fields over the record. Its `ver` rises once for each request, however many changes that makes. */
  change<T extends Row>(row: T, fields: Partial<New<T>>) {
    const table = this.tableOf(row);
    const before = { ...row };
    Object.assign(row, fields, { id: before.id });
    if (!this.raised.has(row)) row.ver = before.ver + 1;
    if (this.undo) this.raised.add(row);
    this.numberLines(table, row);
    this.changed(table, () => {
      for (const key of Object.keys(row)) if (!(key in before)) delete row[key as keyof T];
      Object.assign(row, before);
    });
    return row;
  }

  remove(row: Row) {
    const name = this.tableOf(row);
    const table = this.table(name);
    const before = table.rows;
    table.rows = before.filter(other => other !== row);
    table.byId.delete(row.id);
    this.changed(name, () => {
      table.rows = before;
      table.byId.set(row.id, row);
    });
  }

  /** A figure made of many records, kept until the next change of any of them. */
  sum<T>(name: string, work: () => T) {
    if (!this.sums.has(name)) this.sums.set(name, work());
    return this.sums.get(name) as T;
  }

  /** The next document number of a kind: SC0001, SC0002, … */
  nextCode(kind: string, digits = 4) {
    const number = (this.codes.get(kind) ?? 0) + 1;
    this.codes.set(kind, number);
    return `${this.codePrefix}${kind}${String(number).padStart(digits, '0')}`;
  }

  /** Numbers from a series of their own, for ids that are not those of a record or a line. */
  nextId(series: string) {
    const id = (this.series.get(series) ?? this.firstId + this.series.size * IDS_PER_SERIES) + 1;
    this.series.set(series, id);
    return id;
  }

  /** All or nothing: what a refused request had changed already is taken back. */
  transaction<T>(work: () => T) {
    this.raised.clear();
    this.undo = [];
    try {
      return work();
    } catch (error) {
      const steps = this.undo;
      this.undo = undefined;
      for (const step of steps.reverse()) step();
      this.sums.clear();
      for (const { indexes } of this.tables.values()) indexes.clear();
      throw error;
    } finally {
      this.undo = undefined;
      this.raised.clear();
    }
  }

  has(table: string) {
    return this.tables.has(table);
  }

  /** What its users call the table's records. */
  titleOf(table: string) {
    return this.table(table).title;
  }

  private table(name: string) {
    const table = this.tables.get(name);
    if (!table) throw new Error(`No table ${name}`);
    return table;
  }

  private tableOf(row: Row) {
    for (const [name, { byId }] of this.tables) if (byId.get(row.id) === row) return name;
    throw new Error(`Record ${row.id} is in no table`);
  }

  private changed(table: string, undo: () => void) {
    this.table(table).indexes.clear();
    this.sums.clear();
    this.undo?.push(undo);
  }

  private numberLines(series: string, value: object) {
    for (const [field, part] of Object.entries(value)) {
      if (typeof part !== 'object' || part === null || Buffer.isBuffer(part)) continue;
      const lines = `${series}.${field}`;
      if (!Array.isArray(part)) this.numberLines(lines, part);
      else if (part[0] && typeof part[0] === 'object') {
        for (const line of part) {
          line.id ??= this.nextId(lines);
          this.numberLines(lines, line);
        }
      }
    }
  }
}
