import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import { json, type Paging, paged } from './query';
import { type ListOrPage, type PageData, readList, readPage } from './readPage';
import type { Id, WithPictures } from './records';

export type WorkOrderStatus = 'PENDING' | 'IN_PROGRESS' | 'COMPLETED' | 'CANCELLED';

/** One process of a bundle ticket, done by one worker at a piece rate. */
export type WorkOrder = WithPictures & {
  id: number;
  ver: number;
  workOrderCode: string;
  status: WorkOrderStatus;
  /** 0 for a work order without ticket. */
  ticketId?: number;
  ticketCode?: string;
  packageNo?: number | string;
  colorName?: string;
  sizeName?: string;
  productionOrderId?: number;
  productionOrderNo?: string;
  styleCode?: string;
  styleName?: string;
  cuttingSerial?: number | string;
  processId: number;
  processName?: string;
  assigneeName?: string;
  unitPrice?: number;
  /** The wage is settled. */
  settled?: boolean;
  hasReports?: boolean;
  /** Null without pieces. */
  planQty?: number | null;
  completedQty?: number;
  qualifiedQty?: number;
  defectiveQty?: number;
  receiveTime?: string;
  completeTime?: string;
  remark?: string;
};

export type ReportableItem = {
  id: number;
  itemCode: string;
  itemSeq?: number;
  status?: string;
  reported?: boolean;
  reportedQualifiedQty?: number;
  reportedDefectiveQty?: number;
};

export type WorkReport = {
  id: number;
  itemCode?: string;
  qualifiedQty: number;
  defectiveQty: number;
  defectReason?: string;
  reportedAt?: string;
};

export type WorkOrderQuery = Paging & {
  orderId?: Id;
  processId?: Id;
  status?: WorkOrderStatus;
  statusList?: WorkOrderStatus[];
  styleCode?: string;
  styleName?: string;
  workerName?: string;
  productionOrderNo?: string;
  ticketCode?: string;
  workOrderCode?: string;
  receiveTimeStart?: string;
  receiveTimeEnd?: string;
};

type PieceReport = {
  ticketItemId: number;
  qualifiedQty: number;
  defectiveQty: number;
  defectReason?: string;
};

/** A bare day as upper bound has to cover the whole day. */
export const appendEndOfDayIfDateOnly = <T>(value: T) =>
  typeof value === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(value) ? `${value} 23:59:59` : value;

const workOrderPath = (id: Id) => `api/v1/work-orders/${pathId(id)}`;

@singleton()
export class WorkOrderApi extends BaseApi {
  list({ pageNo = 1, pageSize = 20, receiveTimeEnd, ...filters }: WorkOrderQuery = {}) {
    return this.post<PageData<WorkOrder>>(
      'api/v1/work-orders/list',
      paged({ pageNo, pageSize, ...filters, receiveTimeEnd: appendEndOfDayIfDateOnly(receiveTimeEnd) }),
      json,
    ).then(readPage);
  }

  getById(id: Id) {
    return this.get<WorkOrder>(workOrderPath(id));
  }

  cancel(id: Id, ver: number) {
    return this.post(`${workOrderPath(id)}/cancel`, { ver }, json);
  }

  /** All pieces of the work order, the reported ones too. */
  async reportableItems(id: Id) {
    const options = { failed: '加载件码失败', needsData: true };
    return readList(
      await this.get<ListOrPage<ReportableItem>>(`${workOrderPath(id)}/reportable-items`, {}, options),
    );
  }

  completeByItems(id: Id, body: { ver: number; items: PieceReport[] }) {
    return this.post(`${workOrderPath(id)}/complete-by-items`, body, json);
  }

  async workReports(id: Id) {
    const options = { failed: '加载报工记录失败' };
    return readList(await this.get<ListOrPage<WorkReport>>(`${workOrderPath(id)}/reports`, {}, options));
  }

  withdrawReport(id: Id, body: { ver: number; reportIds: number[]; withdrawReason: string }) {
    return this.post(`${workOrderPath(id)}/withdraw-report`, body, json);
  }

  /** Without `itemIds` every piece changes hands. */
  transfer(id: Id, body: { ver: number; toAssigneeId: number; itemIds?: number[] }) {
    return this.post(`${workOrderPath(id)}/transfer`, body, json);
  }

  updateUnitPrice(id: Id, body: { ver: number; unitPrice: number }) {
    return this.patch(`${workOrderPath(id)}/unit-price`, body, json);
  }
}
