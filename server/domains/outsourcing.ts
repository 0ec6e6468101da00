/*
 * Stores the steps of production orders that go to outside factories and follows them from sending
 * to full return. The status isn't stored: it is worked out from the cancelled mark and the valid
 * receipts whenever an order is read, so it can't fall behind them. Creating an order can also add
 * purchase orders for materials that go to the same factory. Changing and cancelling depend on
 * what has come back and on whether the order was paid, and they refuse before anything is
 * written.
 */
import { type Ctx, domain, type New, type Row, refuse, round, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, oneOf, until, versioned } from '../core/routes.ts';
import { lines, sends, someLines } from '../core/sends.ts';
import { captions } from './documents.ts';
import { addPurchases } from './newPurchaseOrders.ts';
import { seedOutsourcing } from './outsourcing.seed.ts';
import type { ProductionOrder } from './production.ts';
import { openOrder } from './productionRules.ts';
import type { RecoveryRecord } from './recoveries.ts';
import { purchaseTerms } from './skus.ts';
import type { Style } from './styles.ts';

/** One step of a production order that an outside factory does. */
export interface OutsourceOrder extends Row {
  orderCode: string;
  cancelled: boolean;
  voidReason?: string;
  productionOrderId: number;
  processId: number;
  factoryId?: number;
  orderDate: string;
  planDeliveryDate?: string;
  unitPrice?: number;
  remark?: string;
  feiTicketMode: 'SIMPLE';
  /**
   * Once this is set, the factory, price and quantities are fixed and the order can't be
   * cancelled.
   */
  paidBillNo?: string;
  skuItems: { id: number; colorId: number; sizeId: number; sentQty: number }[];
}

/**
 * Receipts with another status are left out, so they neither count as returned goods nor stand in
 * the way of cancelling.
 */
export const recoveriesOf = (c: Ctx, { id }: OutsourceOrder) =>
  c.db
    .where<RecoveryRecord>('recoveryRecord', 'outsourceOrderId', id)
    .filter(({ status }) => status === 'VALID');

/** What was sent of each colour and size, and what has come back of it. */
export function sentLines(c: Ctx, order: OutsourceOrder) {
  // Several receipts may name the same line. Their quantities are added up, and a line without a
  // receipt gets 0.
  const back = recoveriesOf(c, order).flatMap(({ skuItems }) => skuItems);
  return order.skuItems.map(line => ({
    ...line,
    receivedQty: back
      .filter(({ outsourceOrderSkuId }) => outsourceOrderSkuId === line.id)
      .reduce((sum, { receivedQty }) => sum + receivedQty, 0),
  }));
}

/**
 * Each line has to be full on its own: 10 and 10 sent with 12 and 7 back is still partial, though
 * 19 of 20 returned. An order without lines counts as OUTSOURCED, as every is true for an empty
 * list.
 */
export function outsourceStatus(c: Ctx, order: OutsourceOrder) {
  if (order.cancelled) return 'CANCELLED';
  const lines = sentLines(c, order);
  if (lines.every(({ receivedQty }) => receivedQty === 0)) return 'OUTSOURCED';
  return lines.every(({ sentQty, receivedQty }) => receivedQty >= sentQty)
    ? 'COMPLETED'
    : 'PARTIAL_COMPLETED';
}

/**
 * The list adds the status to each order before filtering, because statusList compares it like a
 * stored field.
 */
type OrderWithStatus = OutsourceOrder & { status: string };

function showRow({ cancelled, skuItems, ...order }: OrderWithStatus, c: Ctx) {
  const production = c.db.get<ProductionOrder>('productionOrder', order.productionOrderId);
  const { styleId, merchandiserId } = production;
  // The two fields were taken out so that the row doesn't carry them, and are put back here
  // because sentLines needs a whole order.
  const lines = sentLines(c, { cancelled, skuItems, ...order });
  const isPaid = Boolean(order.paidBillNo);
  // Orders with an odd id give 0 or 1 for hasPaymentRecord, the others false or true, so a reader
  // has to take both forms.
  return {
    ...named(c, { ...order, styleId, merchandiserId }),
    sentDate: order.orderDate,
    hasPaymentRecord: order.id % 2 ? Number(isPaid) : isPaid,
    totalSentQty: total(lines.map(({ sentQty }) => sentQty)),
    totalReceivedQty: total(lines.map(({ receivedQty }) => receivedQty)),
    ...captions(c, { centerDocIds: c.db.find<Style>('style', styleId)?.centerDocIds }),
  };
}

/**
 * Unlike the quantities, recoveryRecords also names receipts that aren't valid, each with its
 * status.
 */
const show = (order: OutsourceOrder, c: Ctx) => ({
  ...showRow({ ...order, status: outsourceStatus(c, order) }, c),
  skuItems: sentLines(c, order).map(line => named(c, line)),
  recoveryRecords: c.db
    .where<RecoveryRecord>('recoveryRecord', 'outsourceOrderId', order.id)
    .map(({ id, status }) => ({ id, status })),
});

interface SentMaterial {
  materialSkuId: number;
  quantity: number;
  purchaseUnit?: string;
}

/** The suppliers of these materials deliver straight to the factory. */
function buyForFactory(c: Ctx, { factoryId, productionOrderId }: OutsourceOrder, materials: SentMaterial[]) {
  const lines = materials.map(({ materialSkuId: skuId, quantity, purchaseUnit }) => {
    const { supplierId, unitPrice, usageUnit, conversionRate } = purchaseTerms(c, skuId);
    // No conversion rate is passed on here, so purchaseLine takes it from the terms of the
    // material.
    if (purchaseUnit) return { skuId, quantity, purchaseUnit, supplierId, unitPrice };
    // Without a unit it is what the garments take, in the unit that they take it in.
    const price = unitPrice && round(unitPrice / (conversionRate || 1));
    // The price is brought down to the usage unit: 30 at a rate of 12 becomes 2.5 before rounding.
    // A rate that is 0 or missing divides by 1, and a missing price stays missing. Passing a rate
    // of 1 keeps purchaseLine from filling in that of the terms, which would convert a second
    // time.
    return { skuId, quantity, purchaseUnit: usageUnit, conversionRate: 1, supplierId, unitPrice: price };
  });
  // Within this function the name hides the imported from.
  const from = { consignFactoryId: factoryId, sourceOrderId: productionOrderId };
  addPurchases(c, lines, { ...from, orderSource: 'PRODUCTION_ORDER' });
}

/**
 * The fields left out are those that addOutsourceOrder sets itself, after the spread, so a caller
 * can't choose them. Only orderDate may be given, and it falls back to today.
 */
type Terms = Omit<New<OutsourceOrder>, 'orderCode' | 'cancelled' | 'feiTicketMode' | 'orderDate'>;

export const addOutsourceOrder = (c: Ctx, order: Terms & { orderDate?: string }) =>
  c.db.add<OutsourceOrder>('outsourceOrder', {
    ...order,
    orderCode: c.db.nextCode('WX'),
    cancelled: false,
    feiTicketMode: 'SIMPLE',
    orderDate: order.orderDate ?? c.today,
  });

const orderOf = (c: Ctx) => c.db.get<OutsourceOrder>('outsourceOrder', c.params.id);

type ColorSize = Pick<OutsourceOrder['skuItems'][0], 'colorId' | 'sizeId'>;

/** Lines keep their ids, by which receipts know them. */
function changedLines(c: Ctx, order: OutsourceOrder) {
  const sent = c.body.skuItems as OutsourceOrder['skuItems'];
  const old = sentLines(c, order);
  const sameSku = (a: ColorSize, b: ColorSize) => a.colorId === b.colorId && a.sizeId === b.sizeId;
  // A line left out of the new list counts as 0 sent, so it can't be dropped once goods came back:
  // with 30 returned, sending 20 or nothing is refused.
  const tooFew = old.some(
    line => line.receivedQty > (sent.find(other => sameSku(line, other))?.sentQty ?? 0),
  );
  // What was paid stays as it is, also where more came back than went out.
  if (tooFew && !order.paidBillNo) refuse(-6, '外发数量不得小于已接收数');
  return sent.map(({ colorId, sizeId, sentQty }) => {
    // A colour and size that is new to the order has no id yet.
    const id = old.find(line => sameSku(line, { colorId, sizeId }))?.id;
    return { id, colorId, sizeId, sentQty };
  });
}

function update(c: Ctx) {
  const order = versioned(c, orderOf(c));
  if (order.cancelled) refuse(-6, '当前状态不能修改');
  // Only orderDate falls back to its old value; the other fields are passed on as undefined when
  // they weren't sent.
  const { factoryId, unitPrice, orderDate = order.orderDate, planDeliveryDate, remark } = c.body;
  const skuItems = changedLines(c, order);
  // Sorting makes the order of the lines irrelevant. A new line reads "undefined 5", for example,
  // and so differs from any stored one.
  const amounts = (lines: { id?: number; sentQty: number }[]) =>
    lines
      .map(({ id, sentQty }) => `${id} ${sentQty}`)
      .sort()
      .join();
  const isOtherDeal =
    factoryId !== order.factoryId ||
    unitPrice !== order.unitPrice ||
    amounts(skuItems) !== amounts(order.skuItems);
  // Dates and the remark may still change after payment.
  if (order.paidBillNo && isOtherDeal) refuse(-6, '已付款，不可修改加工厂及金额');
  c.db.change(order, { factoryId, unitPrice, orderDate, planDeliveryDate, remark, skuItems });
  return { id: order.id };
}

function cancel(c: Ctx) {
  const order = versioned(c, orderOf(c));
  // The checks all come before the change, so a refused order stays as it was.
  if (order.cancelled) refuse(-6, '当前状态不能作废');
  if (recoveriesOf(c, order).length > 0) refuse(-6, '已有接收记录，不能作废');
  if (order.paidBillNo) refuse(-6, '已付款，不能作废');
  c.db.change(order, { cancelled: true, voidReason: c.body.voidReason });
}

const path = 'api/v1/outsource/orders';
const SKU_ITEMS = lines('外发明细', { colorId: '颜色', sizeId: '尺码', '>sentQty': '外发数量' });
const MATERIALS = someLines(
  { materialSkuId: '物料', '>quantity': '物料数量' },
  'materialId materialType purchaseUnit',
);
/**
 * A feiTicketMode that is sent has no effect: create sets SIMPLE over it and update doesn't read
 * it.
 */
const TERMS = 'feiTicketMode orderDate planDeliveryDate unitPrice remark';

export default domain({
  tables: { outsourceOrder: '外发单' },
  seed: seedOutsourcing,
  routes: {
    [`POST ${path}/list`]: list(
      c =>
        c.db
          .all<OutsourceOrder>('outsourceOrder')
          .map((order): OrderWithStatus => ({ ...order, status: outsourceStatus(c, order) }))
          .reverse(),
      {
        keyword: like('orderCode', 'styleCode', 'styleName'),
        statusList: oneOf('status'),
        factoryId: eq('factoryId'),
        processId: eq('processId'),
        productionOrderId: eq('productionOrderId'),
        orderDateStart: from('orderDate'),
        orderDateEnd: until('orderDate'),
      },
      showRow,
    ),
    [`GET ${path}/:id`]: one('outsourceOrder', show),
    [`POST ${path}/create`]: sends(
      {
        productionOrderId: '生产单',
        processId: '工序',
        factoryId: '加工厂',
        skuItems: SKU_ITEMS,
        materials: MATERIALS,
      },
      TERMS,
      c => {
        const { materials = [], ...fields } = c.body;
        // This runs before anything is added. The order is then stored ahead of the purchases,
        // which read the factory and the production order from it; without materials none are
        // made.
        openOrder(c, fields.productionOrderId);
        const order = addOutsourceOrder(c, fields);
        buyForFactory(c, order, materials);
        return { id: order.id };
      },
    ),
    [`PUT ${path}/:id`]: sends({ factoryId: '加工厂', skuItems: SKU_ITEMS }, TERMS, update),
    [`POST ${path}/:id/cancel`]: sends({}, 'voidReason', cancel),
  },
});
