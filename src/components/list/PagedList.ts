import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { type PageData, readPage } from '@/api/readPage';
import { tellFailure } from '@/components/load/failure';
import { Loading, type LoadKind } from '@/components/load/Loading';
import {
  type Id,
  type PageAnswer,
  type PagedListOptions,
  type PageQuery,
  rowsNotIn,
  withoutOpenGroup,
} from './pages';

const SEARCH_DELAY = 300;
/** So many rows are asked for at once to bring a long list up to date in its place. */
const MOST_ROWS = 500;
/** So many pages without a row to show are read in one go; then the list offers to read on. */
const MOST_EMPTY_PAGES = 10;

/** The rows of a list that the server hands out page by page. */
export class PagedList<T, Extra = unknown> {
  /** The search text as typed. */
  keyword = '';
  /** How many rows the server has for the question. */
  total = 0;
  /** The first page's data, for what it carries beside the rows. */
  firstPage?: PageData<T> & Extra;
  isLoadingMore = false;
  /** The next page could not be had. */
  hasFailedMore = false;
  /** Many pages in a row had nothing to show: the user decides whether it reads on. */
  hasPaused = false;
  /** Another object whenever the rows answer something else. */
  question = {};
  readonly loading: Loading;

  /** All rows that the server has given, also those that the list leaves out. */
  private all: readonly T[] = [];
  /** What the rows are an answer to; more may have been typed since. */
  private asked = '';
  /** How far the server's rows have been read. Rows that leave them make those behind move up. */
  private read = 0;
  /** Rows held that the server may no longer have. */
  private stale = 0;
  private hasEnded = false;
  private searchTimer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly fetchPage: (query: PageQuery) => Promise<PageAnswer<T, Extra>>,
    private readonly options: PagedListOptions<T> = {},
  ) {
    this.loading = new Loading(options);
    makeAutoObservable<PagedList<T, Extra>, 'fetchPage' | 'options' | 'searchTimer' | 'all'>(this, {
      all: observableRef,
      firstPage: observableRef,
      question: observableRef,
      fetchPage: false,
      options: false,
      searchTimer: false,
    });
  }

  get rows(): readonly T[] {
    const { groupOf } = this.options;
    return groupOf && this.hasMore ? withoutOpenGroup(this.kept, groupOf) : this.kept;
  }

  private get kept(): readonly T[] {
    const { keeps } = this.options;
    return keeps ? this.all.filter(row => keeps(row)) : this.all;
  }

  get hasMore() {
    // The app may show several rows for one of the server's.
    return !this.hasEnded && Math.min(this.read, this.all.length - this.stale) < this.total;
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
        this.isLoadingMore = false;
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
    return this.loadFirst('open');
  }

  /** Asks the same again, by the user's hand; what was typed meanwhile counts, too. */
  refresh() {
    return this.keyword.trim() === this.asked ? this.loadFirst('refresh') : this.reload();
  }

  /** Brings the rows held up to date without a sign (background refresh), as after a visit to another screen. */
  reloadQuietly() {
    const isNew = !this.loading.isLoaded;
    if (isNew) this.asked = this.keyword.trim();
    return this.loadFirst(
      'quiet',
      isNew ? 1 : Math.ceil(Math.min(this.read || 1, MOST_ROWS) / this.pageSize),
    );
  }

  async loadMore() {
    if (this.loading.kind || this.isLoadingMore || !this.hasMore) return;
    const isCurrent = this.loading.watch();
    const held = this.rows.length;
    this.isLoadingMore = true;
    this.hasFailedMore = false;
    this.hasPaused = false;
    let emptyPages = 0;
    const goesOn = () => this.hasMore && this.rows.length === held && emptyPages < MOST_EMPTY_PAGES;
    try {
      while (isCurrent() && goesOn()) {
        const kept = this.kept.length;
        await this.appendNext(isCurrent, isRead => {
          if (isRead) emptyPages = this.kept.length > kept ? 0 : emptyPages + 1;
          // Set together with the rows: a view that has room for more asks as soon as it draws them.
          this.isLoadingMore = goesOn();
          this.hasPaused = emptyPages === MOST_EMPTY_PAGES;
        });
      }
    } catch (error) {
      if (!isCurrent()) return;
      runInAction(() => {
        this.isLoadingMore = false;
        this.hasFailedMore = true;
      });
      if (this.options.failure !== 'text') tellFailure(error, 'toast');
    }
  }

  /** Puts a newer state of a row into its place, as a change came back with it. */
  put(row: T) {
    const isSame = (held: T) => String(this.idOf(held)) === String(this.idOf(row));
    this.all = this.all.map(held => (isSame(held) ? row : held));
    this.outrun();
  }

  remove(id: Id) {
    const rows = this.all.filter(row => String(this.idOf(row)) !== String(id));
    if (rows.length < this.all.length) {
      this.all = rows;
      this.total = Math.max(0, this.total - 1);
      this.read -= 1;
    }
    this.outrun();
  }

  clear() {
    this.all = [];
    this.total = 0;
    this.firstPage = undefined;
  }

  private get pageSize() {
    return this.options.pageSize ?? 20;
  }

  /** An answer on its way may be older than what has just been set: it is asked for again. */
  private outrun() {
    if (this.loading.kind) this.reloadQuietly();
  }

  private async loadFirst(kind: LoadKind, pages = 1) {
    this.isLoadingMore = false;
    const take = (data: PageData<T> & Extra) => {
      this.clear();
      this.firstPage = data;
      this.append(data);
      // A server may give fewer rows than it was asked for.
      const given = this.all.length < this.total ? Math.floor(this.all.length / this.pageSize) : pages;
      this.read = Math.max(1, Math.min(pages, given)) * this.pageSize;
      this.stale = 0;
      this.hasEnded = false;
      this.hasFailedMore = false;
      this.hasPaused = false;
      if (this.loading.kind !== 'quiet') this.question = {};
    };
    await this.loading.run(
      kind,
      () => this.ask(1, pages * this.pageSize),
      take,
      () => this.clear(),
    );
    if (this.rows.length === 0) await this.loadMore();
  }

  private async ask(pageNo: number, pageSize = this.pageSize) {
    const page = await this.fetchPage({ pageNo, pageSize, keyword: this.asked || undefined });
    if (page === undefined || page === null) throw new Error();
    return page;
  }

  /** `taken` is told whether the page was read: when others took rows away meanwhile, the one before is next. */
  private async appendNext(isCurrent: () => boolean, taken: (isRead: boolean) => void) {
    const { read, total, pageSize } = this;
    const pageNo = Math.floor(Math.max(0, read) / pageSize) + 1;
    const data = await this.ask(pageNo);
    if (!isCurrent()) return;
    runInAction(() => {
      const held = this.all.length;
      const left = total - (readPage(data).total || total);
      if (left > 0) {
        this.total -= left;
        this.read -= left;
        this.stale += left;
      } else {
        this.append(data);
        this.read += pageNo * pageSize - read;
        this.hasEnded = this.all.length === held && (pageNo - 1) * pageSize >= this.total;
      }
      taken(left <= 0);
    });
  }

  private append(data: PageData<T>) {
    const page = readPage(data);
    const rows = rowsNotIn(this.all, page.rows, row => this.idOf(row));
    if (rows.length) this.all = [...this.all, ...rows];
    this.total = page.total || Math.max(this.total, this.all.length);
    this.options.onRows?.(rows);
  }
}
