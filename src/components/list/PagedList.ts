import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { Loading, type LoadKind } from '@/components/load/Loading';
import { type Id, type PageAnswer, type PagedListOptions, type PageQuery, withoutOpenGroup } from './pages';
import { addPage, notRead, pageFor, type Reading, readAgain } from './reading';

const SEARCH_DELAY = 300;
/** So many pages without a row to show are read in one go; then the list offers to read on. */
const MOST_EMPTY_PAGES = 10;

/** The rows of a list that the server hands out page by page. */
export class PagedList<T, Extra = unknown> {
  /** The search text as typed. */
  keyword = '';
  /** The next page is on its way, or comes after what is being read again. */
  isLoadingMore = false;
  /** The next page could not be had. */
  hasFailedMore = false;
  /** Another object whenever the rows answer something else. */
  question = {};
  readonly loading: Loading;

  private held: Reading<T, Extra> = notRead;
  /** What the rows are an answer to; more may have been typed since. */
  private asked = '';
  private searchTimer?: ReturnType<typeof setTimeout>;
  private awaitsAddition = false;
  /** It reads on as soon as nothing else is on its way. */
  private isMoreDue = false;

  constructor(
    private readonly fetchPage: (query: PageQuery) => Promise<PageAnswer<T, Extra>>,
    private readonly options: PagedListOptions<T> = {},
  ) {
    this.loading = new Loading(options);
    makeAutoObservable<
      PagedList<T, Extra>,
      'fetchPage' | 'options' | 'searchTimer' | 'awaitsAddition' | 'held'
    >(this, {
      held: observableRef,
      question: observableRef,
      fetchPage: false,
      options: false,
      searchTimer: false,
      awaitsAddition: false,
    });
  }

  get rows(): readonly T[] {
    return this.shownOf(this.held);
  }

  /** How many rows the server has for the question. */
  get total() {
    return this.held.total;
  }

  /** How many rows have been read, also those that do not show yet. */
  get countRead() {
    return this.held.rows.length;
  }

  /** The first page's data, for what it carries beside the rows. */
  get firstPage() {
    return this.held.firstPage;
  }

  get hasMore() {
    return this.held.hasMore;
  }

  /** Many pages in a row had nothing to show: the user decides whether it reads on. */
  get hasPaused() {
    return this.hasMore && this.held.emptyPages >= MOST_EMPTY_PAGES;
  }

  /** The rows answer an older question than the one on its way. */
  get isOutdated() {
    return this.loading.kind === 'open' && this.rows.length > 0;
  }

  idOf(row: T) {
    return this.options.idOf ? this.options.idOf(row) : (row as { id?: Id }).id;
  }

  /** For the view that shows the list: loads it, and ends what is under way when the view goes. */
  open() {
    const close = this.loading.open(() => this.reload());
    return () => {
      this.cancelSearch();
      runInAction(() => {
        this.isLoadingMore = this.isMoreDue = false;
      });
      close();
    };
  }

  setKeyword(text: string) {
    this.keyword = text;
  }

  /** Searches once nothing more has been typed for a moment (debounced). */
  searchSoon() {
    this.cancelSearch();
    this.searchTimer = setTimeout(() => this.reload(), SEARCH_DELAY);
  }

  cancelSearch() {
    clearTimeout(this.searchTimer);
  }

  /** Asks anew, after a search, a filter or a tab has changed. */
  reload() {
    this.cancelSearch();
    this.asked = this.keyword.trim();
    return this.load('open');
  }

  /** Asks the same again, by the user's hand; what was typed meanwhile counts, too. */
  refresh() {
    return this.keyword.trim() === this.asked ? this.load('refresh') : this.reload();
  }

  /** Brings the rows held up to date without a sign (background refresh), as after a visit to another screen. */
  reloadQuietly() {
    if (!this.loading.isLoaded) this.asked = this.keyword.trim();
    return this.load('quiet');
  }

  /** The user has just added something: once that stands on top of the rows, they are shown from there. */
  awaitAddition() {
    this.awaitsAddition = true;
  }

  async loadMore() {
    const { kind } = this.loading;
    if (this.isLoadingMore || !this.hasMore || kind === 'open' || kind === 'refresh') return;
    this.isLoadingMore = true;
    this.isMoreDue = true;
    await this.readOn();
  }

  /** Puts a newer state of a row into its place, as a change came back with it. */
  put(row: T) {
    const isSame = (held: T) => String(this.idOf(held)) === String(this.idOf(row));
    this.held = { ...this.held, rows: this.held.rows.map(held => (isSame(held) ? row : held)) };
    this.outrun();
  }

  remove(id: Id) {
    const { total, next } = this.held;
    const rows = this.held.rows.filter(row => String(this.idOf(row)) !== String(id));
    if (rows.length < this.held.rows.length)
      this.held = { ...this.held, rows, total: Math.max(0, total - 1), next: next - 1 };
    this.outrun();
  }

  private get pageSize() {
    // A group shows only when all of it has come.
    return this.options.pageSize ?? (this.options.groupOf ? 100 : 20);
  }

  /** An answer on its way may be older than what has just been set: it is asked for again. */
  private outrun() {
    if (this.loading.kind) this.reloadQuietly();
  }

  private shownOf({ rows, hasMore }: Reading<T, Extra>) {
    const { keeps, groupOf } = this.options;
    const kept = keeps ? rows.filter(row => keeps(row)) : rows;
    return groupOf && hasMore ? withoutOpenGroup(kept, groupOf) : kept;
  }

  private async load(asked: LoadKind) {
    if (asked !== 'quiet') this.isLoadingMore = false;
    this.isMoreDue = this.isLoadingMore;
    const take = (rows: Reading<T, Extra>) => {
      if (this.loading.kind !== 'quiet' || (this.awaitsAddition && this.isNewOnTop(rows))) this.question = {};
      this.awaitsAddition = false;
      this.held = rows;
      this.hasFailedMore = false;
      if (this.isSearching(rows)) this.isLoadingMore = this.isMoreDue = true;
    };
    await this.loading.run(
      asked,
      () => this.readFirst(),
      take,
      () => {
        this.held = notRead;
      },
    );
    await this.readOn();
  }

  private isNewOnTop(rows: Reading<T, Extra>) {
    const [first] = this.shownOf(rows);
    return !!first && !this.rows.some(row => this.idOf(row) === this.idOf(first));
  }

  /** Rows that answer the same question stay until those that take their place have come, however many they are. */
  private async readFirst() {
    const isCurrent = this.loading.watch();
    const { kind } = this.loading;
    const holds = kind !== 'open' && this.rows.length > 0;
    const end = () => (kind === 'quiet' ? this.held.next : 0);
    let rows: Reading<T, Extra> = kind === 'quiet' && holds ? readAgain(this.held, this.pageSize) : notRead;
    do rows = await this.readPage(() => rows, end());
    while (isCurrent() && holds && ((rows.hasMore && rows.next < end()) || this.isSearching(rows)));
    return rows;
  }

  /** Reads on until there is another row to show. */
  private async readOn() {
    if (this.loading.kind || !this.isMoreDue) return;
    this.isMoreDue = false;
    const isCurrent = this.loading.watch();
    const shown = this.rows.length;
    this.hasFailedMore = false;
    this.held = { ...this.held, emptyPages: 0 };
    let goesOn = true;
    try {
      while (goesOn) {
        const held = await this.readPage(() => this.held);
        if (!isCurrent()) return;
        runInAction(() => {
          this.held = held;
          // Set together with the rows: a view that has room for more asks as soon as it draws them.
          this.isLoadingMore = goesOn = this.hasMore && this.rows.length === shown && !this.hasPaused;
        });
      }
    } catch {
      if (!isCurrent()) return;
      runInAction(() => {
        this.isLoadingMore = false;
        this.hasFailedMore = true;
      });
    }
  }

  /** It has no row to show yet, but may have one further down. */
  private isSearching(rows: Reading<T, Extra>) {
    return rows.hasMore && rows.emptyPages < MOST_EMPTY_PAGES && this.shownOf(rows).length === 0;
  }

  /** Reads a page further; the rows held are asked for afterwards, since some may have been removed meanwhile. */
  private async readPage(held: () => Reading<T, Extra>, end = 0) {
    const { next, most } = held();
    const page = pageFor(next, end, this.pageSize, most);
    const data = await this.fetchPage({ ...page, keyword: this.asked || undefined });
    const { keeps } = this.options;
    const before = held();
    const rows = addPage(before, page, data, { pageSize: this.pageSize, keeps, idOf: row => this.idOf(row) });
    this.options.onRows?.(rows.rows.slice(before.rows.length));
    return rows;
  }
}
