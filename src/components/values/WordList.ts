import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { EnumOption } from '@/api/records';

/** Words that the server keeps, such as the names of units: a failed load is made up for by the next one. */
export class WordList {
  options: readonly EnumOption[] = [];
  private request?: Promise<readonly EnumOption[]>;

  constructor(private readonly ask: () => Promise<readonly EnumOption[]>) {
    makeAutoObservable<WordList, 'ask' | 'request'>(this, {
      options: observableRef,
      ask: false,
      request: false,
    });
  }

  /** Asks once, whoever calls; after a failure it asks again. For a picker: it throws when that fails. */
  load() {
    this.request ??= this.read().catch(error => {
      this.request = undefined;
      throw error;
    });
    return this.request;
  }

  /** The server's word for a value; the app's own until it has come, and for what the server does not know. */
  wordFor(value: unknown, own?: string) {
    const known = this.options.find(option => String(option.value) === String(value));
    return known?.label || own || String(value ?? '');
  }

  private async read() {
    const options = await this.ask();
    // Every screen that looks up a word would fail over anything else, for as long as it is held.
    if (!Array.isArray(options)) throw new Error();
    runInAction(() => {
      this.options = options;
    });
    return options;
  }
}
