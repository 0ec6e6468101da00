import { makeAutoObservable, observable } from 'mobx';
import type { PageAnswer } from '@/components/list/pages';

/** The ticked records of a list by their keys, in the order of ticking. */
export class Selection<T> {
  private readonly items = observable.map<string, T>([], { deep: false });

  constructor(
    readonly keyOf: (item: T) => string,
    /** What was ticked before. */
    private readonly initial: readonly T[] = [],
  ) {
    for (const item of initial) this.items.set(keyOf(item), item);
    makeAutoObservable<Selection<T>, 'items' | 'initial'>(this, {
      items: false,
      keyOf: false,
      initial: false,
    });
  }

  /** Other records are ticked than before, in whatever order. */
  get isTouched() {
    const before = new Set(this.initial.map(this.keyOf));
    return before.size !== this.items.size || [...before].some(key => !this.items.has(key));
  }

  get chosen() {
    return [...this.items.values()];
  }

  /** A list's first page under what was ticked before, so that also what the list no longer has can be taken out. */
  onTopOf(page: PageAnswer<T>): PageAnswer<T> {
    if (!this.initial.length) return page;
    const { rows, total } = page;
    const asListed = (item: T) => rows.find(row => this.keyOf(row) === this.keyOf(item)) ?? item;
    return { rows: [...this.initial.map(asListed), ...rows], total };
  }

  has(item: T) {
    return this.items.has(this.keyOf(item));
  }

  toggle(item: T) {
    const key = this.keyOf(item);
    if (!this.items.delete(key)) this.items.set(key, item);
  }
}
