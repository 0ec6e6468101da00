import { makeAutoObservable } from 'mobx';
import { type MaterialRequisition, MaterialRequisitionApi } from '@/api/MaterialRequisitionApi';
import type { MaterialType } from '@/api/records';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import type { PageQuery } from '@/components/list/pages';
import { requisitionFilter } from './requisitionFilter';

@injectable()
export class MaterialRequisitionListScreenStore {
  materialType: MaterialType = 'FABRIC';
  /** The production order whose requisitions are listed; all there are within a time without it. */
  readonly orderId: number;
  readonly filter = requisitionFilter(() => this.list.reload());
  readonly list = new PagedList<MaterialRequisition>(page => this.fetchPage(page));

  constructor(
    private readonly api: MaterialRequisitionApi,
    { params: { orderId, type } }: Opened<ParamsOf<'MaterialRequisitionList'>>,
  ) {
    this.orderId = Number(orderId) || 0;
    if (type) this.materialType = type;
    makeAutoObservable<MaterialRequisitionListScreenStore, 'api'>(this, {
      api: false,
      filter: false,
      list: false,
    });
  }

  select(materialType: MaterialType) {
    if (materialType === this.materialType) return;
    this.materialType = materialType;
    this.list.reload();
  }

  private fetchPage({ pageNo, pageSize, keyword }: PageQuery) {
    const { materialType, orderId } = this;
    if (orderId) return this.api.queryByOrder(orderId, materialType, pageNo, pageSize);
    const { requisitionDateStart, requisitionDateEnd, ...filter } = this.filter.read();
    return this.api.queryByBatch(
      { requisitionDateStart, requisitionDateEnd, materialType, ...filter, orderCodeLike: keyword },
      pageNo,
      pageSize,
    );
  }
}
