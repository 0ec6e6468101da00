import dayjs from 'dayjs';
import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import type { OutsourceOrderStatus } from './OutsourceOrder';
import { json, type Paging, paged } from './query';
import { type PageData, readPage } from './readPage';
import type { Id, WithPictures } from './records';
import type { WorkOrder } from './WorkOrderApi';

export type FeiTicketStatus = 'PENDING' | 'IN_PROGRESS' | 'COMPLETED' | 'SCRAPPED';

/** One cut piece of a bundle. */
export type TicketPiece = { id: number; itemCode: string; itemSeq?: number; status?: string };

type TicketProcess = {
  processId: number;
  processName?: string;
  /** Its place among the steps; the list itself is in no order. */
  sequence?: number;
  planQty?: number;
  completedQty?: number;
  status: string;
  operatorName?: string;
  operateTime?: string;
};

type TicketOutsourcing = {
  outsourceOrderCode?: string;
  status?: OutsourceOrderStatus;
  processName?: string;
  factoryName?: string;
  quantity?: number;
};

export type RelatedTicket = { id: number; ticketCode: string; quantity: number };

/** A bundle ticket: the tag of cut pieces of one colour and size that stay together. */
export type FeiTicket = WithPictures & {
  id: number;
  ver: number;
  ticketCode: string;
  status: FeiTicketStatus;
  /** Pieces have been split off. */
  isDissolved?: 0 | 1;
  quantity?: number;
  packageCapacity?: number;
  styleCode?: string;
  styleName?: string;
  styleColorName?: string;
  sizeName?: string;
  orderCode?: string;
  cuttingOrderCode?: string;
  createdByName?: string;
  createdDate?: string;
};

export type FeiTicketDetail = FeiTicket & {
  processes?: TicketProcess[];
  items?: TicketPiece[];
  workOrders?: WorkOrder[];
  outsourceRels?: TicketOutsourcing[];
  parentTicket?: RelatedTicket;
  childTickets?: RelatedTicket[];
};

export type FeiTicketQuery = Paging & {
  orderId?: Id;
  cuttingOrderId?: Id;
  styleId?: Id;
  statusList?: FeiTicketStatus[];
  styleCode?: string;
  styleName?: string;
  styleKeyword?: string;
  orderCode?: string;
  ticketCode?: string;
  isDissolved?: 0 | 1;
  /** Days on which the production orders were made; the last 90, unless given. */
  orderCreatedDateStart?: string;
  orderCreatedDateEnd?: string;
};

const today = (offsetDays = 0) => dayjs().add(offsetDays, 'day').format('YYYY-MM-DD');

@singleton()
export class FeiTicketApi extends BaseApi {
  list({
    pageNo = 1,
    pageSize = 20,
    orderCreatedDateStart,
    orderCreatedDateEnd,
    ...filters
  }: FeiTicketQuery) {
    return this.post<PageData<FeiTicket>>(
      'api/v1/fei-tickets/list',
      {
        ...paged({ pageNo, pageSize, ...filters }),
        orderCreatedDateStart: orderCreatedDateStart || today(-90),
        orderCreatedDateEnd: orderCreatedDateEnd || today(),
      },
      json,
    ).then(readPage);
  }

  getById(id: Id) {
    return this.get<FeiTicketDetail>(`api/v1/fei-tickets/${pathId(id)}`);
  }

  /** Without `itemIds` the server chooses the pieces. */
  split(id: Id, body: { ver: number; splitQty: number; itemIds?: number[] }) {
    return this.post(`api/v1/fei-tickets/${pathId(id)}/split`, body, json);
  }
}
