import { PurchaseOrderApi } from '@/api/PurchaseOrderApi';
import { ifFilled } from '@/api/query';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { ListFilter } from '@/components/filter/ListFilter';
import { PagedList } from '@/components/list/PagedList';
import { type PurchaseOrderFilterValue, purchaseOrderFilter } from './purchaseOrderFilter';

@injectable()
export class PurchaseOrderListScreenStore {
  readonly filter = new ListFilter<PurchaseOrderFilterValue>({
    fields: purchaseOrderFilter,
    onChange: () => this.ask(),
  });
  readonly list = new PagedList(({ keyword, ...page }) =>
    this.api.queryPage({ ...page, purchaseOrderCode: keyword, ...this.filter.read() }),
  );
  /** What the list was opened for can be changed in the filter, but not cleared. */
  private readonly opened: Pick<PurchaseOrderFilterValue, 'materialType' | 'orderType'>;

  constructor(
    private readonly api: PurchaseOrderApi,
    { params }: Opened<ParamsOf<'PurchaseOrderList'>>,
  ) {
    this.opened = ifFilled(params, 'materialType', 'orderType');
    this.filter.apply(this.opened);
  }

  private ask(): unknown {
    const chosen = this.filter.read();
    const cleared = (['materialType', 'orderType'] as const).filter(
      name => this.opened[name] && !chosen[name],
    );
    if (cleared.length === 0) return this.list.reload();
    return this.filter.apply({ ...chosen, ...ifFilled(this.opened, ...cleared) });
  }
}
