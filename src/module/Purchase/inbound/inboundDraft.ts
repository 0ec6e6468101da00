import type {
  PurchaseInboundItemVO,
  PurchaseInboundSaveBody,
  PurchaseInboundSaveItem,
  PurchaseInboundVO,
} from '@/api/PurchaseInboundApi';
import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { ifSet } from '@/api/query';
import { today } from '@/components/date/day';
import type { Facts } from '@/components/editor/openLines';
import { textsOf } from '@/components/editor/texts';
import { materialTypeOf } from '@/components/material/materialKind';
import { isCounted, priceFacts, rowsOfNewBill } from '@/components/material/materialRow';
import { nameOrId } from '@/components/values/nameOrId';
import { clean } from '@/components/values/number';
import { qtyOf, withUnit } from '@/components/values/quantity';
import { materialToSend, type PurchaseRow, rowsOf, termsToSend } from '../purchaseRow';

/** What has arrived of one line of the order. */
type InboundLine = PurchaseRow & Omit<PurchaseInboundSaveItem, 'quantity' | 'unitPrice'>;

export type InboundDraft = {
  purchaseOrderId?: number;
  warehouseId?: number;
  warehouseName: string;
  inboundDate: string;
  supplierOrderNo: string;
  receiverId?: number;
  receiverName: string;
  remark: string;
  items: InboundLine[];
};

export const emptyInbound = (): InboundDraft => ({
  warehouseName: '',
  inboundDate: '',
  supplierOrderNo: '',
  receiverName: '',
  remark: '',
  items: [],
});

const linesOf = (items: readonly PurchaseInboundItemVO[]): InboundLine[] =>
  rowsOf(items, ({ orderItemId }) => orderItemId).map(({ planQty = 0, ...row }) => ({
    ...row,
    planQty,
    note: `计划 ${withUnit(planQty, row.unitName)}`,
  }));

/** Everything that is still to come is taken for delivered. */
export const inboundOfOrder = ({ id, items = [] }: PurchaseOrderVO): InboundDraft => ({
  ...emptyInbound(),
  purchaseOrderId: id,
  items: linesOf(
    items.map(item => {
      const open = clean(qtyOf(item.quantity) - qtyOf(item.receivedQty));
      const rest = Math.max(0, open);
      return { ...item, orderItemId: item.id, planQty: rest, quantity: rest, open };
    }),
  ),
});

export const draftOfInbound = (inbound: PurchaseInboundVO): InboundDraft => ({
  ...emptyInbound(),
  ...ifSet(inbound, 'purchaseOrderId', 'warehouseId', 'warehouseName', 'inboundDate'),
  ...ifSet(inbound, 'supplierOrderNo', 'receiverId', 'receiverName', 'remark'),
  items: linesOf(inbound.items ?? []),
});

/** Fabric or accessories, as the first line tells, or else its order; nothing where neither does. */
export const kindOf = ([first]: InboundDraft['items'], order?: Pick<PurchaseOrderVO, 'materialType'>) =>
  materialTypeOf(first?.materialType) ?? materialTypeOf(order?.materialType);

type Source = Pick<PurchaseOrderVO, 'supplierName' | 'consignFactoryId' | 'consignFactoryName'>;

/** Which factory the supplier delivers to, if any. */
export const consignFactoryOf = ({ consignFactoryId, consignFactoryName }: Source) =>
  consignFactoryId ? consignFactoryName || `加工厂 ${consignFactoryId}` : undefined;

/** What a delivery is taken in by, beside how much has come. */
export const inboundFacts = ({ warehouseId, warehouseName, items }: InboundDraft, source: Source): Facts => ({
  供应商: source.supplierName,
  代发加工厂: consignFactoryOf(source),
  入库仓库: nameOrId(warehouseName, warehouseId),
  ...priceFacts(items),
});

function check({ warehouseId }: InboundDraft, items: InboundLine[]) {
  const wrong = items.find(item => !isCounted(item));
  return {
    warehouseId: warehouseId ? undefined : '请选择入库仓库',
    items: !items.length ? '入库明细不能为空' : wrong && `「${wrong.materialName ?? ''}」数量必须大于 0`,
  };
}

export const checkNewInbound = (draft: InboundDraft) => ({
  purchaseOrderId: draft.purchaseOrderId ? undefined : '请先选择关联采购单',
  ...check(draft, rowsOfNewBill(draft.items)),
});

export const checkChangedInbound = (draft: InboundDraft) => check(draft, draft.items);

const itemToSend = (line: InboundLine): PurchaseInboundSaveItem => ({
  orderItemId: line.orderItemId,
  ...materialToSend(line),
  planQty: line.planQty,
  ...termsToSend(line),
  batchNo: line.batchNo || undefined,
  remark: line.remark || undefined,
});

/** The line of the order tells which material it is; what else it says is no part of the delivery. */
const newItemToSend = (line: InboundLine): PurchaseInboundSaveItem => ({
  ...itemToSend(line),
  materialId: undefined,
  skuId: undefined,
  specification: undefined,
  conversionRate: undefined,
  batchNo: undefined,
  remark: undefined,
});

const warehouseOf = ({ warehouseId, warehouseName }: InboundDraft) => ({
  warehouseId,
  warehouseName: warehouseName || undefined,
});

const receiverOf = ({ receiverId, receiverName }: InboundDraft) =>
  receiverId ? { receiverId, receiverName: receiverName || undefined } : {};

/** What the supplier delivered to a factory counts for a production order. */
const consignmentOf = ({ consignFactoryId, sourceOrderId }: Partial<PurchaseOrderVO> = {}) =>
  consignFactoryId ? { consignFactoryId, productionOrderId: sourceOrderId || undefined } : {};

export const newInboundOf = (draft: InboundDraft, order: PurchaseOrderVO): PurchaseInboundSaveBody => ({
  purchaseOrderId: order.id,
  orderCode: order.purchaseOrderCode,
  ...ifSet(order, 'supplierId', 'supplierName'),
  ...warehouseOf(draft),
  inboundDate: draft.inboundDate || today(),
  ...textsOf(draft, undefined, 'supplierOrderNo'),
  ...receiverOf(draft),
  ...textsOf(draft, undefined, 'remark'),
  items: rowsOfNewBill(draft.items).map(newItemToSend),
  ...consignmentOf(order),
});

export const changedInboundOf = (
  draft: InboundDraft,
  inbound: PurchaseInboundVO,
  order?: PurchaseOrderVO,
): PurchaseInboundSaveBody => ({
  ...ifSet(inbound, 'ver', 'purchaseOrderId', 'orderCode', 'supplierId', 'supplierName'),
  ...warehouseOf(draft),
  ...receiverOf(draft),
  inboundDate: draft.inboundDate || undefined,
  ...textsOf(draft, inbound, 'supplierOrderNo', 'remark'),
  items: draft.items.map(itemToSend),
  ...consignmentOf(order),
});
