import { makeAutoObservable, observable } from 'mobx';

/** The ticked records of a list by their keys, in the order of ticking. */
export class Selection<T> {
  private readonly items = observable.map<string, T>([], { deep: false });

  constructor(
    private readonly keyOf: (item: T) => string,
    initial: readonly T[] = [],
  ) {
    for (const item of initial) this.items.set(keyOf(item), item);
    makeAutoObservable<Selection<T>, 'items' | 'keyOf'>(this, { items: false, keyOf: false });
  }

  get chosen() {
    return [...this.items.values()];
  }

  has(item: T) {
    return this.items.has(this.keyOf(item));
  }

  toggle(item: T) {
    const key = this.keyOf(item);
    if (!this.items.delete(key)) this.items.set(key, item);
  }
}
