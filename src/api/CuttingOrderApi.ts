import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import { json, type OrderBy, type Paging, paged } from './query';
import { type PageData, readPage } from './readPage';
import type { Id, Numeric } from './records';

export type CuttingOrderStatus = 'DRAFT' | 'IN_PROGRESS' | 'COMPLETED' | 'CANCELLED';

/** One cutting run of a production order, and how many of its bundles have been claimed. */
export type CuttingOrder = {
  id: number;
  cuttingCode: string;
  status: CuttingOrderStatus;
  /** The server's word for the status. */
  statusName?: string;
  styleCode?: string;
  styleName?: string;
  /** The number of the bed on which it was cut. */
  serialNum?: Numeric;
  packageNum?: Numeric;
  receivedPackageNum?: Numeric;
  unreceivedPackageNum?: Numeric;
  actualQty?: Numeric;
  colorNames?: string;
  orderCode?: string;
  cutDate?: string;
  /** Joined by ",". */
  attachmentImageUrls?: string;
};

type CuttingOrderQuery = Paging & {
  orderCode?: string;
  cuttingCodeLike?: string;
  /** Searches the style code and the bed number. */
  styleKeyword?: string;
  status?: CuttingOrderStatus;
  cutDateStart?: string;
  cutDateEnd?: string;
  orderBy?: OrderBy;
};

@singleton()
export class CuttingOrderApi extends BaseApi {
  list({ pageNo = 1, pageSize = 20, ...filters }: CuttingOrderQuery) {
    return this.post<PageData<CuttingOrder>>(
      'api/v1/cutting-orders/list',
      paged({ pageNo, pageSize, ...filters }),
      json,
    ).then(readPage);
  }

  getById(id: Id) {
    return this.get<CuttingOrder>(`api/v1/cutting-orders/${pathId(id)}`);
  }
}
