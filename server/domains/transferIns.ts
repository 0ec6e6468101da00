/*
 * Records what arrives of a transfer and turns it into stock movements. A receipt keeps only
 * references to lines of its transfer-out, so warehouses, material type and SKUs are read from
 * there whenever a receipt is shown or its stock counted. Receiving adds a row with status 1, and
 * that alone both moves the goods and makes the transfer count as received. Voiding the receipt
 * undoes both, as the row then no longer matches.
 */
import { type Ctx, domain, type Row, refuse } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, list, one, versioned } from '../core/routes.ts';
import { lines, sends } from '../core/sends.ts';
import {
  checkStock,
  FILTERS,
  PENDING,
  showDetail,
  type TransferOut,
  totalQuantity,
  transferStatus,
} from './transfers.ts';

/** What the other warehouse received of a transfer. */
export interface TransferIn extends Row {
  code: string;
  /**
   * The transfer must remain in its table, since the receipt can't be shown or counted without it.
   */
  transferOutId: number;
  /** 1 received, 2 voided. */
  status: 1 | 2;
  billTime: string;
  receivedBy?: number;
  remark?: string;
  /**
   * A line has no SKU of its own; transferOutDetailId leads to it.
   */
  details: { id: number; transferOutDetailId: number; quantity: number; remark?: string }[];
}

/**
 * Takes anything with a transferOutId, so it works for a stored receipt as well as for a request
 * body.
 */
const outOf = (c: Ctx, { transferOutId }: { transferOutId: number }) =>
  c.db.get<TransferOut>('transferOut', transferOutId);

function showIn({ details, ...bill }: TransferIn, c: Ctx) {
  const { code, fromWarehouseId, toWarehouseId, materialType, transferPerson } = outOf(c, bill);
  return {
    ...named(c, { ...bill, fromWarehouseId, toWarehouseId, transferPerson }),
    materialType,
    transferOutCode: code,
    receivedDate: bill.billTime,
    totalQuantity: totalQuantity(details),
  };
}

/**
 * Refuses a line id that isn't part of this transfer, which keeps a receipt from pointing into
 * another one.
 */
const skuOf = ({ details }: TransferOut, detailId: number) =>
  details.find(({ id }) => id === detailId)?.materialSkuId ?? refuse(1, '调拨明细不正确');

const showInDetail = (bill: TransferIn, c: Ctx) => ({
  ...showIn(bill, c),
  details: bill.details.map(detail => {
    const materialSkuId = skuOf(outOf(c, bill), detail.transferOutDetailId);
    return showDetail(c, { ...detail, materialSkuId });
  }),
});

function receive(c: Ctx) {
  const { transferOutId, billTime = c.today, receivedBy, remark, details } = c.body;
  // The version compared is that of the transfer, not of a receipt, hence the field name of its
  // own.
  const out = versioned(c, outOf(c, c.body), 'transferOutVer');
  // A transfer that is voided or already received stops here, which leaves it with one valid
  // receipt at most.
  if (transferStatus(c, out) !== PENDING) refuse(-6, '当前状态不能接收');
  // The SKU is taken from the transfer's line even if the form sends a materialSkuId. It is needed
  // for the stock check only and is dropped again before the lines are stored.
  const lines = (details as TransferIn['details']).map(line => ({
    transferOutDetailId: line.transferOutDetailId,
    quantity: line.quantity,
    remark: line.remark,
    materialSkuId: skuOf(out, line.transferOutDetailId),
  }));
  // Creating the transfer held no stock back, so the goods may have gone elsewhere in the meantime
  // and have to be checked again now.
  checkStock(c, out.fromWarehouseId, lines);
  const bill = c.db.add<TransferIn>('transferIn', {
    code: c.db.nextCode('DR'),
    transferOutId,
    status: 1,
    billTime,
    receivedBy,
    remark,
    details: lines.map(({ materialSkuId, ...line }) => line),
  });
  return showInDetail(bill, c);
}

const path = 'api/v1/inventory/transfer-in';
const DETAILS = lines(
  '调拨明细',
  { transferOutDetailId: '调出明细', '>quantity': '接收数量' },
  'materialSkuId remark',
);

export default domain({
  tables: { transferIn: '调入单' },
  // Goods stay where they are until they are received.
  moves: c =>
    c.db.where<TransferIn>('transferIn', 'status', 1).flatMap(bill => {
      const { fromWarehouseId, toWarehouseId, ...sent } = outOf(c, bill);
      return bill.details.flatMap(({ transferOutDetailId, quantity }) => {
        const skuId = skuOf({ fromWarehouseId, toWarehouseId, ...sent }, transferOutDetailId);
        // Receiving 12 gives -12 in the one warehouse and +12 in the other, so the total over both
        // stays the same.
        return [
          { warehouseId: fromWarehouseId, skuId, quantity: -quantity },
          { warehouseId: toWarehouseId, skuId, quantity },
        ];
      });
    }),
  routes: {
    [`POST ${path}/list`]: list('transferIn', { ...FILTERS, transferOutId: eq('transferOutId') }, showIn, {
      reply: 'rows,total',
    }),
    [`GET ${path}/:id`]: one('transferIn', showInDetail),
    [`POST ${path}/receive`]: sends(
      { transferOutId: '调出单', details: DETAILS },
      'billTime receivedBy remark',
      receive,
    ),
    [`POST ${path}/:id/cancel`]: c => {
      const bill = c.db.get<TransferIn>('transferIn', c.params.id);
      if (bill.status === 2) refuse(-6, '当前状态不能作废');
      // With status 2 the receipt drops out of the movements, and its transfer is pending again
      // unless it was voided itself, so it can be received anew.
      c.db.change(bill, { status: 2 });
    },
  },
});
