import { makeAutoObservable, observableRef } from 'mobx';
import type { Paging } from '@/api/query';
import type { MaterialType } from '@/api/records';
import type { Report, ReportFilter } from '@/api/StatisticsReport';
import { PagedList } from '@/components/list/PagedList';
import type { Id } from '@/components/list/pages';
import { type DateRange, getDateRange, matchPreset } from './dateRange';

export type ReportSortOption = Required<Pick<ReportFilter, 'orderBy' | 'orderDir'>> & { label: string };

/** The one supplier, factory or style that a report is about; empty for all of them. */
export type Choice = { id?: number; name?: string };

export type ReportQuery = Required<ReportFilter> & { chosenId?: number; materialType?: MaterialType };

type Options<Kpi, Row> = {
  ask: (query: ReportQuery, page: Paging) => Promise<Report<Kpi, Row>>;
  /** The first is in force until the user picks another. */
  orders: readonly ReportSortOption[];
  idOf: (row: Row) => Id | undefined;
};

/** What a report is asked for, and what the server answered. */
export class ReportStore<Kpi, Row> {
  /** The last so many days were chosen, and no fixed ones. */
  preset?: number = 30;
  /** The days that the rows are about. */
  range: DateRange = getDateRange(30);
  choice: Choice = {};
  materialType?: MaterialType = undefined;
  order: ReportSortOption;
  readonly list: PagedList<Row, Report<Kpi, Row>>;

  constructor({ ask, orders, idOf }: Options<Kpi, Row>) {
    this.order = orders[0];
    this.list = new PagedList(({ pageNo, pageSize }) => ask(this.queryFor(pageNo), { pageNo, pageSize }), {
      idOf,
    });
    makeAutoObservable(this, {
      list: false,
      choice: observableRef,
      order: observableRef,
      range: observableRef,
    });
  }

  /** The figures over all rows; nothing until the server has answered. Older ones only stay with their rows. */
  get kpi(): Partial<Kpi> | undefined {
    const { firstPage, loading, isOutdated } = this.list;
    return firstPage && (loading.isLoaded || isOutdated) ? (firstPage.kpi ?? {}) : undefined;
  }

  setPreset(days: number) {
    if (days === this.preset) return;
    this.setDateRange(getDateRange(days));
  }

  setDateRange(range: DateRange) {
    const { dateFrom, dateTo } = this.range;
    // Left as they were, the last thirty days stay the last thirty, whenever the sheet was opened.
    const isUntouched = range.dateFrom === dateFrom && range.dateTo === dateTo;
    this.preset = matchPreset(range) ?? (isUntouched ? this.preset : undefined);
    this.range = range;
    this.list.reload();
  }

  setChoice(choice: Choice) {
    this.choice = choice;
    this.list.reload();
  }

  applyFilters({ dateFrom, dateTo, ...choice }: DateRange & Choice) {
    this.choice = choice;
    this.setDateRange({ dateFrom, dateTo });
  }

  setMaterialType(type?: MaterialType) {
    if (type === this.materialType) return;
    this.materialType = type;
    this.list.reload();
  }

  setOrder(order: ReportSortOption) {
    this.order = order;
    this.list.reload();
  }

  private queryFor(pageNo: number): ReportQuery {
    // The last thirty days may be others by now. Further pages are about the same days as the first.
    if (pageNo === 1 && this.preset) this.range = getDateRange(this.preset);
    const { orderBy, orderDir } = this.order;
    return {
      ...this.range,
      orderBy,
      orderDir,
      chosenId: this.choice.id,
      materialType: this.materialType,
    };
  }
}
