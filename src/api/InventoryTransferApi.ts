import { singleton } from '@/app/storeContainer';
import { BaseApi, pathId } from '@/services/http';
import { ifSet, json, jsonWithData, type OrderBy, type Paging, pageOf } from './query';
import { type PageData, readPage } from './readPage';
import type { Id, MaterialNumber, ZvDocCaptions } from './records';
import { withId } from './withId';
import { withStatus } from './withStatus';

// One number means different things in the two tables: a status is always read with the kind of its bill.
export const InvTransferOutStatus = { PENDING: 1, RECEIVED: 2, VOIDED: 3 } as const;
export const InvTransferInStatus = { RECEIVED: 1, VOIDED: 2 } as const;

type Text = string | null;

export type InvTransferDetailVO = {
  id: number;
  materialSkuId?: number | null;
  materialId?: number | null;
  materialCode?: Text;
  materialName?: Text;
  colorCode?: Text;
  colorName?: Text;
  colorHex?: Text;
  spec?: Text;
  unitName?: Text;
  quantity?: number | null;
  remark?: Text;
  zvDocCaptions?: ZvDocCaptions | null;
};

/** What both bills of a transfer tell. Lists leave out the details. */
export type TransferBill = {
  id: number;
  code?: Text;
  status?: number | null;
  /** A day, on some with a time. */
  billTime?: Text;
  materialType?: MaterialNumber | null;
  fromWarehouseName?: Text;
  toWarehouseName?: Text;
  transferPersonName?: Text;
  receivedByName?: Text;
  receivedDate?: Text;
  remark?: Text;
  totalQuantity?: number | null;
  details?: InvTransferDetailVO[] | null;
};

/** What a warehouse sends to another. It stays there until it is received. */
export type InvTransferOutVO = TransferBill & {
  ver?: number | null;
  fromWarehouseId?: number | null;
  toWarehouseId?: number | null;
  transferPerson?: number | null;
  receivedBy?: number | null;
};

/** What the other warehouse has received of it. */
export type InvTransferInVO = TransferBill & { transferOutCode?: Text };

export type InvTransferQuery = Paging & {
  code?: string;
  materialType?: MaterialNumber;
  fromWarehouseId?: number;
  toWarehouseId?: number;
  status?: number;
  /** For bills of receipt: what they received. */
  transferOutId?: number;
  billTimeStart?: string;
  billTimeEnd?: string;
  orderBy?: OrderBy;
};

type Item = Pick<InvTransferDetailVO, 'materialSkuId' | 'materialId'> & { quantity: number; remark: Text };

type TransferForm = {
  toWarehouseId: number;
  billTime: Text;
  transferPerson: number | null;
  receivedBy: number | null;
  remark: Text;
  items: Item[];
};

export type NewTransfer = TransferForm & { fromWarehouseId: number; materialType: MaterialNumber };
export type TransferChange = TransferForm & { ver: number | null };

export type TransferReceipt = {
  transferOutId: number;
  transferOutVer: number | null;
  billTime: Text;
  receivedBy: number | null;
  remark: Text;
  details: {
    transferOutDetailId: number;
    materialSkuId?: number | null;
    quantity: number | null;
    remark: Text;
  }[];
};

const out = 'api/v1/inventory/transfer-out';
const receipts = 'api/v1/inventory/transfer-in';

const queryOf = (query: InvTransferQuery) => ({
  ...ifSet(
    query,
    'code',
    'materialType',
    'fromWarehouseId',
    'toWarehouseId',
    'status',
    'transferOutId',
    'billTimeStart',
    'billTimeEnd',
    'orderBy',
  ),
  ...pageOf(query),
});

const savedBill = { ...jsonWithData, failed: '保存失败' };

@singleton()
export class InventoryTransferApi extends BaseApi {
  private readonly ask = async <Bill extends TransferBill>(path: string, query: InvTransferQuery) => {
    const { rows, total } = readPage(await this.post<PageData<Bill>>(path, queryOf(query), json));
    return { rows: rows.map(withStatus), total };
  };

  private readonly read = async <Bill extends TransferBill>(path: string, id: Id) =>
    withStatus(withId(await this.get<Bill>(`${path}/${pathId(id)}`), id));

  getTransferOutPage(query: InvTransferQuery) {
    return this.ask<InvTransferOutVO>(`${out}/list`, query);
  }

  getTransferOutDetail(id: Id) {
    return this.read<InvTransferOutVO>(out, id);
  }

  getPendingReceiveTransfers(query: InvTransferQuery) {
    return this.ask<InvTransferOutVO>(`${out}/pending-receive`, query);
  }

  createTransferOut(body: NewTransfer) {
    return this.post<InvTransferOutVO>(`${out}/create`, body, savedBill);
  }

  updateTransferOut(id: Id, body: TransferChange) {
    return this.put<InvTransferOutVO>(`${out}/${pathId(id)}`, body, savedBill);
  }

  cancelTransferOut(id: Id) {
    return this.post(`${out}/${pathId(id)}/cancel`);
  }

  getTransferInPage(query: InvTransferQuery) {
    return this.ask<InvTransferInVO>(`${receipts}/list`, query);
  }

  getTransferInDetail(id: Id) {
    return this.read<InvTransferInVO>(receipts, id);
  }

  receiveTransferIn(body: TransferReceipt) {
    return this.post(`${receipts}/receive`, body, json);
  }

  voidTransferIn(id: Id) {
    return this.post(`${receipts}/${pathId(id)}/cancel`, {}, json);
  }
}
