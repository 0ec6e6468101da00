import { DashboardApi } from '@/api/DashboardApi';
import { injectable } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';

@injectable()
export class InventoryAlertListScreenStore {
  /** They come all at once, however many. */
  readonly list = new PagedList(() => this.api.getInventoryAlerts(), {
    pageSize: Number.MAX_SAFE_INTEGER,
    // A fabric and an accessory may share a number.
    idOf: ({ materialType, materialSkuId }) =>
      materialSkuId ? `${materialType}-${materialSkuId}` : undefined,
  });

  constructor(private readonly api: DashboardApi) {}
}
