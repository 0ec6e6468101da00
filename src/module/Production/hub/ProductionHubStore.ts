import type { ProductionOrder, ProductionOrderStatus } from '@/api/ProductionOrder';
import { ProductionOrderApi, type ProductionOrderFilter } from '@/api/ProductionOrderApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { whatCame } from '@/components/load/whatCame';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { errorText } from '@/services/http';
import { ConsignSummaries } from '../card/ConsignSummaries';
import { getDefaultOrderDateRange } from '../list/productionOrderFilter';

export type Counts = { [status in ProductionOrderStatus]?: number };

type Overview = { counts: Counts; recent: ProductionOrder[]; failure: string };

/** What was never had is missing: a count shows a dash, the others stand. `failure` tells why there are no orders. */
@injectable()
export class ProductionHubStore {
  readonly overview = new LoadedRecord(() => this.fetchOverview());

  constructor(
    private readonly api: ProductionOrderApi,
    readonly consignSummaries: ConsignSummaries,
  ) {}

  private async fetchOverview(): Promise<Overview> {
    const shown = this.overview.value;
    const range = getDefaultOrderDateRange();
    const ask = (filter: ProductionOrderFilter) =>
      this.api.listProductionOrders({ pageNo: 1, ...range, ...filter });
    const count = (status: ProductionOrderStatus) =>
      ask({ statuses: [status], pageSize: 1 }).then(({ total }) => total);
    const [counts, { recent, failure }] = await Promise.all([
      whatCame({
        ORDERED: count('ORDERED'),
        IN_PROGRESS: count('IN_PROGRESS'),
        COMPLETED: count('COMPLETED'),
        CANCELLED: count('CANCELLED'),
      }),
      ask({ pageSize: 3 })
        .then(({ rows }) => ({ recent: rows, failure: '' }))
        .catch(error => {
          // Orders that are shown stay.
          if (shown && !shown.failure) throw error;
          return { recent: [], failure: errorText(error, t('common.loadFailed')) };
        }),
    ]);
    this.consignSummaries.fetch(recent.map(({ id }) => id));
    return { counts: { ...shown?.counts, ...counts }, recent, failure };
  }
}
