/*
 * Joins a filter and a paged list for one kind of document. A changed filter reloads the list, and
 * each request for a page combines the search word with the filter values of that moment before it
 * goes to `ask`.
 */
import type { Page } from '@/api/readPage';
import type { StocktakingQuery } from '@/api/StocktakingApi';
import { t } from '@/app/i18n/i18n';
import type { FilterField } from '@/components/filter/filterField';
import { ListFilter } from '@/components/filter/ListFilter';
import { warehouseField } from '@/components/filter/warehouseField';
import { PagedList } from '@/components/list/PagedList';
import { type DocumentKind, statusesOf } from './documentStatus';

/**
 * These names are those of the query, so what the filter reads can be spread into a request as it
 * is.
 */
type Filter = Pick<
  StocktakingQuery,
  'status' | 'warehouseId' | 'warehouseName' | 'bizDateStart' | 'bizDateEnd'
>;

/**
 * The labels are translated when this runs, hence a function and not a constant.
 */
const fieldsOf = (kind: DocumentKind): FilterField<Filter>[] => [
  {
    key: 'status',
    type: 'chipGroup',
    group: 'main',
    label: t(`stocktaking.${kind}.filter.status`),
    valueKey: 'status',
    options: statusesOf[kind](),
  },
  warehouseField({
    key: 'warehouse',
    group: 'main',
    label: t(`stocktaking.${kind}.filter.warehouse`),
    valueKey: 'warehouseId',
    nameKey: 'warehouseName',
  }),
  {
    key: 'bizDate',
    type: 'dateRange',
    group: 'date',
    label: t(`stocktaking.${kind}.filter.bizDate`),
    startKey: 'bizDateStart',
    endKey: 'bizDateEnd',
    shortcuts: ['last7', 'last30', 'thisMonth', 'lastMonth'],
  },
];

/** The documents of one kind: searched by code, filtered by status, warehouse and day. */
export class StocktakingList<Document> {
  /**
   * `kind` and `list` are read inside functions because neither has to be set yet while this field
   * is initialised.
   */
  readonly filter = new ListFilter<Filter>({
    fields: () => fieldsOf(this.kind),
    onChange: () => this.list.reload(),
  });
  /**
   * The search word is renamed to `code`, the name under which the query takes it.
   */
  readonly list: PagedList<Document> = new PagedList<Document>(({ keyword: code, ...page }) =>
    this.ask({ ...page, code, ...this.filter.read() }),
  );

  constructor(
    readonly kind: DocumentKind,
    private readonly ask: (query: StocktakingQuery) => Promise<Page<Document>>,
  ) {}
}
