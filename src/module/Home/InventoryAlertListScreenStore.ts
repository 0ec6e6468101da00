import { injectable } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import { DashboardApi } from '@/services/DashboardApi';

@injectable()
export class InventoryAlertListScreenStore {
  /** They come all at once. */
  readonly list = new PagedList(() => this.api.getInventoryAlerts(), {
    busy: 'spinner',
    failure: 'text',
    quietFailure: 'toast',
    idOf: alert => alert.materialSkuId,
  });

  constructor(private readonly api: DashboardApi) {}
}
