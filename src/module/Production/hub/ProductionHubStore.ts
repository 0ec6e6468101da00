import type { ProductionOrderStatus } from '@/api/ProductionOrder';
import { ProductionOrderApi, type ProductionOrderFilter } from '@/api/ProductionOrderApi';
import { readPage } from '@/api/readPage';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { errorText } from '@/services/http';
import { ConsignSummaries } from '../card/ConsignSummaries';
import { getDefaultOrderDateRange } from '../list/productionOrderFilter';

/** What cannot be had is missing: a count shows a dash, the others stand. `failure` tells why there are no orders. */
@injectable()
export class ProductionHubStore {
  readonly overview = new LoadedRecord(() => this.fetchOverview(), { busy: 'spinner' });

  constructor(
    private readonly api: ProductionOrderApi,
    readonly consignSummaries: ConsignSummaries,
  ) {}

  private async fetchOverview() {
    const range = getDefaultOrderDateRange();
    const ask = (filter: ProductionOrderFilter) =>
      this.api.listProductionOrders({ pageNo: 1, ...range, ...filter });
    const count = (status: ProductionOrderStatus) =>
      ask({ statuses: [status], pageSize: 1 }).then(
        page => page?.total ?? page?.count,
        () => undefined,
      );
    const [ORDERED, IN_PROGRESS, COMPLETED, CANCELLED, { recent, failure }] = await Promise.all([
      count('ORDERED'),
      count('IN_PROGRESS'),
      count('COMPLETED'),
      count('CANCELLED'),
      ask({ pageSize: 3 }).then(
        page => ({ recent: readPage(page).rows, failure: '' }),
        error => ({ recent: [], failure: errorText(error, t('common.loadFailed')) }),
      ),
    ]);
    this.consignSummaries.fetch(recent.map(({ id }) => id));
    return { counts: { ORDERED, IN_PROGRESS, COMPLETED, CANCELLED }, recent, failure };
  }
}
