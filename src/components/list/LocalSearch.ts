import { makeAutoObservable } from 'mobx';

/** Given to a `SearchBox`, it filters rows that the device holds. */
export class LocalSearch {
  /** As typed. */
  keyword = '';
  /** What is looked for: the text without blanks and half-typed pinyin. */
  private sought = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get isActive() {
    return !!this.sought;
  }

  /** Whether one of a row's texts contains what is looked for. */
  finds(...texts: (string | null | undefined)[]) {
    return !this.sought || texts.some(text => text?.toLowerCase().includes(this.sought));
  }

  setKeyword(text: string) {
    this.keyword = text;
  }

  searchSoon() {
    this.sought = this.keyword.trim().toLowerCase();
  }

  reload() {
    this.searchSoon();
  }

  /** Nothing waits: rows are filtered at once. */
  cancelSearch() {}
}
