/*
 * Handles transfers from one warehouse to another up to the point of receipt: creating, changing,
 * voiding and listing them. No status is stored; it follows from the voided flag and from whether
 * a valid receipt exists, so the receipts' table has a say in what may be done here. Create and
 * update share formOf for their checks, and the stock check is exported because receiving repeats
 * it. A transfer moves no stock by itself.
 */
import { type Ctx, domain, onHand, type Row, refuse, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, until, versioned } from '../core/routes.ts';
import { lines, sends } from '../core/sends.ts';
import { captions } from './documents.ts';
import { pictureIds } from './skus.ts';
import { checkKind, type Warehouse } from './stock.ts';
import type { TransferIn } from './transferIns.ts';
import { seedTransfers } from './transfers.seed.ts';

export interface TransferOut extends Row {
  code: string;
  /**
   * The only part of the status kept on the row; transferStatus works out the rest.
   */
  voided: boolean;
  billTime?: string;
  /** 1 for fabric, 2 for accessories. */
  materialType: 1 | 2;
  fromWarehouseId: number;
  toWarehouseId: number;
  transferPerson?: number;
  receivedBy?: number;
  remark?: string;
  /**
   * Receipts refer to these lines by id and take the SKU from them.
   */
  details: { id: number; materialSkuId: number; quantity: number; remark?: string }[];
}

/**
 * Skips voided receipts. Taking the first match is enough, as receiving is refused while a valid
 * receipt exists.
 */
const receiptOf = (c: Ctx, { id }: Row) =>
  c.db.where<TransferIn>('transferIn', 'transferOutId', id).find(({ status }) => status === 1);

export const PENDING = 1;
const RECEIVED = 2;
const VOIDED = 3;

/**
 * Voided is tested first, so a voided transfer reports that whatever receipts it has.
 */
export function transferStatus(c: Ctx, out: TransferOut) {
  if (out.voided) return VOIDED;
  return receiptOf(c, out) ? RECEIVED : PENDING;
}

export const totalQuantity = (details: { quantity: number }[]) =>
  total(details.map(({ quantity }) => quantity));

function showOut(out: TransferOut, c: Ctx) {
  const { voided, details, materialType, ...bill } = out;
  return {
    ...named(c, bill),
    materialType,
    status: transferStatus(c, out),
    totalQuantity: totalQuantity(details),
    receivedDate: receiptOf(c, out)?.billTime,
  };
}

/**
 * The materialId that leads to the pictures isn't part of the line; it is among the fields that
 * named adds.
 */
export function showDetail<T extends { materialSkuId?: number }>(c: Ctx, detail: T) {
  const names = named(c, detail);
  return { ...names, ...captions(c, { imgIds: pictureIds(c, names.materialId) }) };
}

const showOutDetail = (out: TransferOut, c: Ctx) => ({
  ...showOut(out, c),
  details: out.details.map(detail => showDetail(c, detail)),
});

/** Refuses to take more of anything than lies there. */
export function checkStock(
  c: Ctx,
  warehouseId: number,
  lines: { materialSkuId: number; quantity: number }[],
) {
  // Lines of the same SKU are added up before comparing. Two lines of 30 and 40 against 50 on hand
  // would each pass alone, but together they make 70 and are refused.
  for (const [materialSkuId, ofSku] of Map.groupBy(lines, line => line.materialSkuId)) {
    // Taking exactly what is there is allowed.
    if (totalQuantity(ofSku) > onHand(c, warehouseId, materialSkuId)) {
      refuse(-4, `库存不足：${named(c, { materialSkuId }).materialName}`);
    }
  }
}

/** The form's fields as a bill keeps them. */
function formOf(c: Ctx, fromWarehouseId: number) {
  // The form calls its lines items, while the bill stores them as details.
  const { items, ...fields } = c.body;
  if (fields.toWarehouseId === fromWarehouseId) refuse(1, '调入仓库不能与调出仓库相同');
  const { type } = c.db.get<Warehouse>('warehouse', fromWarehouseId);
  // Warehouse types and material types share their numbers. The update form doesn't list
  // materialType, so a missing one counts as matching.
  if ((fields.materialType ?? type) !== type) refuse(1, '物料类型不正确');
  // Copies just the three stored fields, which leaves out the materialId that the form may send
  // along.
  const details = (items as TransferOut['details']).map(({ materialSkuId, quantity, remark }) => {
    return { materialSkuId, quantity, remark };
  });
  const skuIds = details.map(({ materialSkuId }) => materialSkuId);
  // Both ends have to suit the SKUs, the receiving warehouse as much as the sending one.
  for (const id of [fromWarehouseId, fields.toWarehouseId]) checkKind(c, id, skuIds);
  // This reserves nothing: several pending transfers may count on the same stock, and the check on
  // receipt decides.
  checkStock(c, fromWarehouseId, details);
  return { ...fields, details };
}

const path = 'api/v1/inventory/transfer-out';
/**
 * Shared with the list of receipts, which adds a filter of its own.
 */
export const FILTERS = {
  code: like('code'),
  materialType: eq('materialType'),
  status: eq('status'),
  fromWarehouseId: eq('fromWarehouseId'),
  toWarehouseId: eq('toWarehouseId'),
  billTimeStart: from('billTime'),
  billTimeEnd: until('billTime'),
};
/**
 * What create and update both require. The sending warehouse is asked for on create only and can't
 * be changed later.
 */
const NEEDED = {
  toWarehouseId: '调入仓库',
  items: lines('调拨明细', { materialSkuId: '物料', '>quantity': '调拨数量' }, 'materialId remark'),
};
const FIELDS = 'billTime transferPerson receivedBy remark';
const billOf = (c: Ctx) => c.db.get<TransferOut>('transferOut', c.params.id);

export default domain({
  tables: { transferOut: '调出单' },
  seed: seedTransfers,
  routes: {
    [`POST ${path}/list`]: list('transferOut', FILTERS, showOut, { reply: 'rows,total' }),
    [`POST ${path}/pending-receive`]: list<TransferOut>(
      c =>
        c.db
          .all<TransferOut>('transferOut')
          .filter(bill => transferStatus(c, bill) === PENDING)
          .reverse(),
      FILTERS,
      showOut,
      { reply: 'rows,total' },
    ),
    [`GET ${path}/:id`]: one('transferOut', showOutDetail),
    [`POST ${path}/create`]: sends(
      { fromWarehouseId: '调出仓库', materialType: '物料类型', ...NEEDED },
      FIELDS,
      c => {
        const fields = formOf(c, c.body.fromWarehouseId);
        // The code is drawn after formOf has passed, so a refused form doesn't use up a number.
        const made = { code: c.db.nextCode('DC'), voided: false };
        return showOutDetail(c.db.add<TransferOut>('transferOut', { ...fields, ...made }), c);
      },
    ),
    [`PUT ${path}/:id`]: sends(NEEDED, FIELDS, c => {
      const bill = versioned(c, billOf(c));
      if (transferStatus(c, bill) !== PENDING) refuse(-6, '当前状态不能修改');
      // The sending warehouse comes from the stored bill, and the form is checked against that.
      return showOutDetail(c.db.change(bill, formOf(c, bill.fromWarehouseId)), c);
    }),
    [`POST ${path}/:id/cancel`]: c => {
      const bill = billOf(c);
      if (bill.voided) refuse(-6, '当前状态不能作废');
      const receipt = receiptOf(c, bill);
      // The receipt is voided along with the transfer. Stock movements look at the receipt's
      // status only, so if it stayed valid the goods would remain counted in the receiving
      // warehouse.
      if (receipt) c.db.change(receipt, { status: 2 });
      c.db.change(bill, { voided: true });
    },
  },
});
