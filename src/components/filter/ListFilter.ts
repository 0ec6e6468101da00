import { makeAutoObservable, observableRef } from 'mobx';
import { isSame } from '@/app/isSame';
import type { FilterField } from './filterField';
import { showFilterModal } from './showFilterModal';

type Options<Value> = {
  /** The fields of the filter sheet, asked for each time it opens. */
  fields: () => FilterField<Value>[];
  /** How the list is filtered by itself. Worked out whenever it is used, so that today is always today. */
  defaults?: () => Value;
  /** What is chosen when the list opens. */
  chosen?: Partial<Value>;
  /** Asks for the list anew. */
  onChange: () => unknown;
};

/** What a cleared field leaves behind is no choice. */
const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

const isSameChoice = (a: unknown, b: unknown) =>
  (isEmpty(a) && isEmpty(b)) ||
  (Array.isArray(a) && Array.isArray(b) ? isSame(a.toSorted(), b.toSorted()) : isSame(a, b));

/** How a list is filtered: by what the user chose, and by the defaults where he chose nothing. */
export class ListFilter<Value extends object> {
  /** Only what differs from the defaults. */
  private chosen: Partial<Value> = {};

  constructor(private readonly options: Options<Value>) {
    makeAutoObservable<ListFilter<Value>, 'options' | 'chosen'>(
      this,
      { options: false, chosen: observableRef },
      { autoBind: true },
    );
    if (options.chosen) this.choose({ ...this.defaults(), ...options.chosen });
  }

  /** Not cached: the defaults may be others by now. */
  read(): Value {
    return { ...this.defaults(), ...this.chosen };
  }

  /**
   * The list is filtered otherwise than it is by itself. Days that were cleared narrow nothing, and names
   * that only go with a value don't count.
   */
  get isChanged() {
    const defaults = this.defaults();
    return Object.entries(this.chosen).some(
      ([name, value]) => !isEmpty(value) || Array.isArray(defaults[name as keyof Value]),
    );
  }

  apply(value: Partial<Value>) {
    this.choose(value);
    return this.options.onChange();
  }

  /** Opens the sheet in which it is edited. */
  show() {
    return showFilterModal<Value>({
      schema: this.options.fields(),
      initialValue: this.read(),
      resetValue: this.defaults(),
      onConfirm: this.apply,
    });
  }

  private choose(value: Partial<Value>) {
    const defaults = this.defaults();
    const fields = new Set([...Object.keys(defaults), ...Object.keys(value)]) as Set<keyof Value>;
    this.chosen = Object.fromEntries(
      [...fields].filter(name => !isSameChoice(value[name], defaults[name])).map(name => [name, value[name]]),
    ) as Partial<Value>;
  }

  private defaults() {
    return this.options.defaults?.() ?? ({} as Value);
  }
}
