/*
 * Records deliveries against purchase orders and turns them into stock. A form passes through
 * formOf, which checks its lines against the purchase order and the warehouse, and add then stores
 * it as COMPLETED. That status is what counts: moves reads it for the stock, and the purchase
 * order derives its own status from the same rows. Voiding an inbound therefore takes its
 * quantities out of both without any further bookkeeping.
 */
import { now } from '../core/days.ts';
import { type Ctx, domain, type New, type Row, refuse, total } from '../core/domain.ts';
import { label } from '../core/enums.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, until, versioned } from '../core/routes.ts';
import { lines, sends } from '../core/sends.ts';
import { captions } from './documents.ts';
import { seedPurchaseInbounds } from './purchaseInbounds.seed.ts';
import {
  amountOf,
  type PurchaseLine,
  type PurchaseOrder,
  purchaseStatus,
  received,
} from './purchaseOrders.ts';
import { pictureIds, unitName } from './skus.ts';
import { checkKind, type Warehouse } from './stock.ts';

/**
 * An inbound holds no supplier and no kind of material; both are looked up through its purchase
 * order when it is shown.
 */
export interface PurchaseInbound extends Row {
  inboundCode: string;
  /**
   * Just COMPLETED adds to the stock and to the received quantities. The routes here set COMPLETED
   * and VOIDED, while the other two come from the seed.
   */
  status: 'COMPLETED' | 'VOIDED' | 'DRAFT' | 'RECEIVING';
  inboundDate?: string;
  createdDate: string;
  purchaseOrderId: number;
  warehouseId: number;
  receiverId?: number;
  supplierOrderNo?: string;
  remark?: string;
  /**
   * Once this is set, the update route refuses any change.
   */
  hasPaymentRecord: boolean;
  consignFactoryId?: number;
  productionOrderId?: number;
  /** In purchase units. */
  items: {
    id: number;
    /**
     * The id of a line of the purchase order, not of a SKU. Received quantities are added up under
     * it.
     */
    orderItemId: number;
    planQty?: number;
    quantity: number;
    unitPrice?: number;
    batchNo?: string;
    remark?: string;
  }[];
}

const purchaseOf = (c: Ctx, { purchaseOrderId }: { purchaseOrderId: number }) =>
  c.db.get<PurchaseOrder>('purchaseOrder', purchaseOrderId);

/**
 * Refuses an id that is not among the lines of this order, so goods cannot be booked on a line of
 * some other purchase.
 */
const lineOf = ({ items }: PurchaseOrder, orderItemId: number): PurchaseLine =>
  items.find(({ id }) => id === orderItemId) ?? refuse(1, '采购明细不正确');

/** A voided inbound may name a line that the order has lost since. */
function showItem(c: Ctx, order: PurchaseOrder, item: PurchaseInbound['items'][0]) {
  const line = order.items.find(({ id }) => id === item.orderItemId);
  // Without the line there is no SKU to take names and units from, so the item goes out as stored,
  // with its amount.
  if (!line) return { ...item, amount: amountOf(item) };
  const { skuId, purchaseUnit, usageUnit, conversionRate } = line;
  const names = named(c, { skuId });
  return {
    ...names,
    purchaseUnit,
    usageUnit,
    conversionRate,
    purchaseUnitName: unitName(c, skuId, purchaseUnit),
    ...item,
    amount: amountOf(item),
    ...captions(c, { materialDocIds: pictureIds(c, names.materialId) }),
  };
}

function showRow({ items, ...inbound }: PurchaseInbound, c: Ctx) {
  // The kind of material is read from the first line of the purchase order, not from what this
  // inbound contains.
  const { purchaseOrderCode, supplierId, items: lines } = purchaseOf(c, inbound);
  // Only inbounds with an even id carry a statusLabel, so a reader of the rows must manage with
  // the bare status.
  return {
    ...named(c, { ...inbound, supplierId }),
    orderCode: purchaseOrderCode,
    materialType: named(c, { skuId: lines[0].skuId }).materialType,
    totalQty: total(items.map(({ quantity }) => quantity)),
    ...(inbound.id % 2 === 0 && { statusLabel: label('PurchaseInboundStatus', inbound.status) }),
  };
}

const show = (inbound: PurchaseInbound, c: Ctx) => ({
  ...showRow(inbound, c),
  items: inbound.items.map(item => showItem(c, purchaseOf(c, inbound), item)),
});

/** What a form says, once it fits the order and the warehouse. */
function formOf(c: Ctx): New<PurchaseInbound> {
  // These names and codes follow from the order, the warehouse and the receiver. They are taken
  // out so that the row does not keep copies that could go stale.
  const { orderCode, supplierId, supplierName, warehouseName, receiverName, items, ...fields } = c.body;
  const order = purchaseOf(c, fields);
  const lines = (items as PurchaseInbound['items']).map(
    ({ orderItemId, planQty, quantity, unitPrice, batchNo, remark }) => {
      // The line is looked up first, so a wrong line is refused before the warehouse is compared
      // with the material's kind.
      checkKind(c, fields.warehouseId, [lineOf(order, orderItemId).skuId]);
      // Just these six fields are kept. The other item fields that ITEMS lists, such as
      // materialName or conversionRate, are shown from the order line instead.
      return { orderItemId, planQty, quantity, unitPrice, batchNo, remark };
    },
  );
  // A form without a date gets today's, on an update as well as on a new inbound.
  return { ...fields, inboundDate: fields.inboundDate ?? c.today, items: lines };
}

/**
 * The code, date, status and payment flag come after the caller's fields, so a request cannot set
 * them.
 */
const add = (c: Ctx, fields: Partial<New<PurchaseInbound>>) =>
  c.db.add<PurchaseInbound>('purchaseInbound', {
    ...(fields as New<PurchaseInbound>),
    inboundCode: c.db.nextCode('RK'),
    createdDate: now(c),
    status: 'COMPLETED',
    hasPaymentRecord: false,
  });

/**
 * The status is derived from what has been received, so an order that is fully delivered is
 * refused here although nothing was ever written to it.
 */
function refuseEnded(c: Ctx, order: PurchaseOrder) {
  if (!['DRAFT', 'RECEIVING'].includes(purchaseStatus(c, order))) refuse(-6, '采购单已完成或已作废');
}

const ITEMS = lines(
  '入库明细',
  { orderItemId: '采购明细', '>quantity': '入库数量' },
  'planQty unitPrice batchNo remark materialId materialType materialCode materialName skuId colorCode ' +
    'specification purchaseUnit usageUnit conversionRate',
);
const NEEDED = { purchaseOrderId: '采购单', warehouseId: '仓库', items: ITEMS };
const FIELDS =
  'inboundDate supplierOrderNo receiverId remark consignFactoryId productionOrderId ' +
  'orderCode supplierId supplierName warehouseName receiverName';

const inboundOf = (c: Ctx) => c.db.get<PurchaseInbound>('purchaseInbound', c.params.id);

export default domain({
  tables: { purchaseInbound: '采购入库单' },
  seed: seedPurchaseInbounds,
  // Stock is kept in usage units, so the quantity is multiplied: 3 bought units at a rate of 50
  // add 150. A missing rate or a rate of 0 counts as 1.
  moves: c =>
    c.db.where<PurchaseInbound>('purchaseInbound', 'status', 'COMPLETED').flatMap(inbound =>
      inbound.items.map(({ orderItemId, quantity }) => {
        const { skuId, conversionRate } = lineOf(purchaseOf(c, inbound), orderItemId);
        return { warehouseId: inbound.warehouseId, skuId, quantity: quantity * (conversionRate || 1) };
      }),
    ),
  routes: {
    'POST purchase/inbounds/list': list(
      'purchaseInbound',
      {
        keyword: like('inboundCode'),
        status: eq('status'),
        materialType: eq('materialType'),
        purchaseOrderId: eq('purchaseOrderId'),
        warehouseId: eq('warehouseId'),
        inboundDateStart: from('inboundDate'),
        inboundDateEnd: until('inboundDate'),
      },
      showRow,
    ),
    'GET purchase/inbounds/:id': one('purchaseInbound', show),
    'POST purchase/inbounds': sends(NEEDED, FIELDS, c => {
      // The order must still be open before the form is read. Nothing is stored until both checks
      // have passed.
      refuseEnded(c, purchaseOf(c, c.body));
      return show(add(c, formOf(c)), c);
    }),
    'PUT purchase/inbounds/update/:id': sends(NEEDED, FIELDS, c => {
      // There is no check on the purchase order's status here, since this very inbound may be what
      // completed it and must still be open to correction.
      const inbound = versioned(c, inboundOf(c));
      if (inbound.status === 'VOIDED') refuse(-6, '当前状态不能修改');
      if (inbound.hasPaymentRecord) refuse(-6, '已付款，不能修改');
      return show(c.db.change(inbound, formOf(c)), c);
    }),
    'PUT purchase/inbounds/:id/void': c => {
      const inbound = inboundOf(c);
      if (inbound.status === 'VOIDED') refuse(-6, '当前状态不能作废');
      // The row stays and can still be shown. An order that was complete through it goes back to
      // RECEIVING or DRAFT, because its status is worked out anew.
      c.db.change(inbound, { status: 'VOIDED' });
    },
    'POST purchase/orders/:id/confirm-inbound': c => {
      const order = c.db.get<PurchaseOrder>('purchaseOrder', c.params.id);
      refuseEnded(c, order);
      const isFabric = named(c, { skuId: order.items[0].skuId }).materialType === 'FABRIC';
      // Takes the first warehouse of the type, 1 for fabric and 2 for the rest.
      const [warehouse] = c.db.where<Warehouse>('warehouse', 'type', isFabric ? 1 : 2);
      // Receives what is still missing: 300 bought and 120 received leave 180. A line with 12
      // received of 10 would give -2 and is dropped, like one that is exactly full.
      const items = order.items
        .map(({ id, quantity, unitPrice }) => {
          const rest = total([quantity, -(received(c).get(id) ?? 0)]);
          return { orderItemId: id, planQty: rest, quantity: rest, unitPrice };
        })
        .filter(({ quantity }) => quantity > 0);
      // The warehouse was picked by kind and the lines come from the order itself, so this goes
      // straight to add and not through formOf.
      const fields = { purchaseOrderId: order.id, warehouseId: warehouse.id, inboundDate: c.today, items };
      return show(add(c, fields), c);
    },
  },
});
