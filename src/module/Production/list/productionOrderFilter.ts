/*
 * Sets up the filter of the production order list: the fields it offers, the values it starts
 * from, and the ListFilter that holds them together. Statuses that come with the route are handed
 * over as chosen values, apart from the defaults, and an empty list of them counts as none. Fields
 * and defaults are functions, so texts and dates are worked out when they are called and not when
 * the module loads.
 */
import type { ProductionOrderStatus } from '@/api/ProductionOrder';
import { t } from '@/app/i18n/i18n';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { today } from '@/components/date/day';
import type { FilterField } from '@/components/filter/filterField';
import { ListFilter } from '@/components/filter/ListFilter';
import { getProductionOrderStatusText, PRODUCTION_ORDER_STATUSES } from '../productionOrderStatus';

/** A missing list of statuses stands for all of them. */
type ProductionOrderFilterValue = {
  statuses?: ProductionOrderStatus[];
  orderDateStart: string;
  orderDateEnd: string;
  /**
   * Either 1 or absent; no value stands for orders that are not urgent.
   */
  isUrgent?: 1;
};

/**
 * Just the statuses that productionOrderStatus.ts does not count as final. A new status has to be
 * weighed in both places.
 */
const DEFAULT_PRODUCTION_ORDER_STATUSES: ProductionOrderStatus[] = ['ORDERED', 'IN_PROGRESS'];

/**
 * A function, since constants would keep the dates of the moment the module was loaded.
 */
export const getDefaultOrderDateRange = () => ({ orderDateStart: today(-90), orderDateEnd: today() });

const defaults = (): ProductionOrderFilterValue => ({
  statuses: DEFAULT_PRODUCTION_ORDER_STATUSES,
  ...getDefaultOrderDateRange(),
});

const schema = (): FilterField<ProductionOrderFilterValue>[] => [
  {
    key: 'status',
    type: 'chipGroup',
    group: 'status',
    label: t('terms.status'),
    valueKey: 'statuses',
    multiple: true,
    options: PRODUCTION_ORDER_STATUSES.map(value => ({ value, label: getProductionOrderStatusText(value) })),
  },
  {
    key: 'isUrgent',
    type: 'chipGroup',
    group: 'status',
    label: t('productionOrder.filter.urgent'),
    valueKey: 'isUrgent',
    options: [{ value: 1, label: t('productionOrder.filter.urgentOnly') }],
  },
  {
    key: 'orderDate',
    type: 'dateRange',
    group: 'date',
    label: t('terms.orderDate'),
    startKey: 'orderDateStart',
    endKey: 'orderDateEnd',
    shortcuts: ['today', 'yesterday', 'last7', 'last30'],
    required: true,
  },
];

/** Opened for certain statuses, the list shows those. */
export const productionOrderFilter = (
  { initialStatuses: statuses }: ParamsOf<'ProductionOrderList'>,
  onChange: () => unknown,
) =>
  new ListFilter<ProductionOrderFilterValue>({
    fields: schema,
    defaults,
    onChange,
    chosen: statuses?.length ? { statuses } : undefined,
  });
