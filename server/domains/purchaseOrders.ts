/*
 * Keeps purchase orders and derives their state from the inbounds booked on them. What is stored
 * is the order with its lines and, at most, that it was closed or voided; received adds up the
 * deliveries by line, and purchaseStatus turns the sums into a status. Lists, single orders and
 * the checks before a change or a voiding all go through that status, so they agree with each
 * other. New orders are handed to addPurchase or addPurchases, from a form or from a production
 * order.
 */
import { type Ctx, domain, type Row, refuse, round, total } from '../core/domain.ts';
import { label } from '../core/enums.ts';
import { named } from '../core/links.ts';
import { eq, from, like, list, one, until, versioned } from '../core/routes.ts';
import { lines, sends } from '../core/sends.ts';
import { captions } from './documents.ts';
import { addPurchase, addPurchases, purchaseLine } from './newPurchaseOrders.ts';
import type { ProductionOrder } from './production.ts';
import type { PurchaseInbound } from './purchaseInbounds.ts';
import { seedPurchaseOrders } from './purchaseOrders.seed.ts';
import { pictureIds, unitName } from './skus.ts';

/** Quantities and prices are for purchase units. */
export interface PurchaseLine {
  /**
   * Inbounds point to this id, so it has to stay the same while an inbound names it.
   */
  id: number;
  skuId: number;
  purchaseUnit?: string;
  usageUnit?: string;
  /**
   * How many usage units one purchase unit holds. Stock multiplies by it.
   */
  conversionRate?: number;
  quantity: number;
  unitPrice?: number;
  requireDate?: string;
}

/**
 * There is no stored field for draft, receiving or completed. Code that needs the status must ask
 * purchaseStatus.
 */
export interface PurchaseOrder extends Row {
  purchaseOrderCode: string;
  /**
   * Set by an explicit act and stronger than anything the deliveries say.
   */
  ended?: 'CLOSED' | 'VOIDED';
  orderSource: 'PRODUCTION_ORDER' | 'MANUAL' | 'BATCH';
  supplierId?: number;
  /** Where the supplier delivers to; 0 or none for the own warehouses. */
  consignFactoryId?: number;
  sourceOrderId?: number;
  bizDate: string;
  createdDate: string;
  planArrivalDate?: string;
  remark?: string;
  items: PurchaseLine[];
}

/** Received so far, by order line. */
export const received = (c: Ctx) =>
  c.db.sum('received', () => {
    const quantities = new Map<number, number>();
    // Draft, receiving and voided inbounds are passed over, so voiding one lowers the sum at the
    // next count.
    for (const { items } of c.db.where<PurchaseInbound>('purchaseInbound', 'status', 'COMPLETED')) {
      for (const { orderItemId, quantity } of items) {
        // Rounding at each step keeps float errors out of the later comparison. Plain 0.1 + 0.7 is
        // 0.7999999999999999, which would leave a line of 0.8 short although all of it has come.
        quantities.set(orderItemId, round((quantities.get(orderItemId) ?? 0) + quantity));
      }
    }
    return quantities;
  });

export function purchaseStatus(c: Ctx, { ended, items }: PurchaseOrder) {
  if (ended) return ended;
  const done = received(c);
  // Nothing received on any line, which is also the answer when the inbounds have all been voided.
  if (items.every(({ id }) => !done.get(id))) return 'DRAFT';
  // Each line must be full by itself. With 10 and 10 bought, 12 and 8 received is still RECEIVING,
  // since a surplus on one line does not cover another.
  return items.every(({ id, quantity }) => (done.get(id) ?? 0) >= quantity) ? 'COMPLETED' : 'RECEIVING';
}

/**
 * Rounded to two decimals: 10.3 at 22.5 gives 231.75. A line without a price amounts to 0.
 */
export const amountOf = ({ quantity, unitPrice = 0 }: { quantity: number; unitPrice?: number }) =>
  Math.round(quantity * unitPrice * 100) / 100;

function showLine(c: Ctx, line: PurchaseLine) {
  const names = named(c, line);
  return {
    ...names,
    purchaseUnitName: unitName(c, line.skuId, line.purchaseUnit),
    receivedQty: received(c).get(line.id) ?? 0,
    amount: amountOf(line),
    ...captions(c, { materialDocIds: pictureIds(c, names.materialId) }),
  };
}

const SOURCES = { PRODUCTION_ORDER: '生产单生成', MANUAL: '手动新建', BATCH: '批量生成' };

/** An order with what follows from its inbounds. */
type OrderWithStatus = PurchaseOrder & { status: string; isOverdue: boolean };

function withStatus(c: Ctx, order: PurchaseOrder): OrderWithStatus {
  const status = purchaseStatus(c, order);
  const isOpen = status === 'DRAFT' || status === 'RECEIVING';
  // Late means strictly before today, so an order due today is not overdue. One without a planned
  // day is compared as if due today and never becomes overdue, nor does one that is completed or
  // ended.
  return { ...order, status, isOverdue: isOpen && (order.planArrivalDate ?? c.today) < c.today };
}

/**
 * The overdue flag serves the list's filter and is taken out before the reply, as is the stored
 * ended.
 */
function showRow({ ended, items, isOverdue, ...order }: OrderWithStatus, c: Ctx) {
  const done = received(c);
  // Orders with an even id carry labels, the factory's name and their lines; the others lack these
  // keys. The amount is the sum of lines already rounded, so it matches what the lines show.
  return {
    ...named(c, order),
    sourceOrderCode: c.db.find<ProductionOrder>('productionOrder', order.sourceOrderId)?.orderCode,
    materialType: named(c, { skuId: items[0].skuId }).materialType,
    orderType: null,
    totalQty: total(items.map(({ quantity }) => quantity)),
    receivedQty: total(items.map(({ id }) => done.get(id) ?? 0)),
    totalAmount: total(items.map(amountOf)),
    ...(order.id % 2 === 0 && {
      consignFactoryName: named(c, { factoryId: order.consignFactoryId }).factoryName,
      orderSourceLabel: SOURCES[order.orderSource],
      statusLabel: label('PurchaseOrderStatus', order.status),
      items: items.map(line => showLine(c, line)),
    }),
  };
}

/**
 * The lines are set after the row, so a single order has them whatever its id.
 */
const show = (order: PurchaseOrder, c: Ctx) => ({
  ...showRow(withStatus(c, order), c),
  items: order.items.map(line => showLine(c, line)),
});

/** Each line with its order, newest first. */
const allLines = (c: Ctx) =>
  c.db
    .all<PurchaseOrder>('purchaseOrder')
    .toReversed()
    .flatMap(order => {
      const { id: purchaseOrderId, purchaseOrderCode, bizDate, createdDate, supplierId } = order;
      // The status belongs to the whole order: a full line still says RECEIVING while another one
      // is short.
      const status = purchaseStatus(c, order);
      return order.items.map(({ id, skuId, quantity }) => {
        const receivedQty = received(c).get(id) ?? 0;
        // The floor keeps a surplus from showing as negative: 12 received of 10 leaves 0 pending.
        return {
          id,
          purchaseOrderId,
          purchaseOrderCode,
          bizDate,
          createdDate,
          supplierId,
          skuId,
          quantity,
          status,
          statusLabel: label('PurchaseOrderStatus', status),
          receivedQty,
          pendingInboundQty: round(Math.max(0, quantity - receivedQty)),
        };
      });
    });

const NAMES = 'materialId materialType materialCode materialName colorCode colorName specification';
const TERMS = `${NAMES} unitPrice purchaseUnit usageUnit conversionRate`;
const LINE = { skuId: '物料', '>quantity': '采购数量' };
/**
 * Shared by creating and updating. A new order needs a supplier on top of this, while an update
 * merely accepts one.
 */
const NEEDED = { items: lines('采购明细', LINE, TERMS) };
const FIELDS = 'planArrivalDate remark orderType supplierName';

const orderOf = (c: Ctx) => c.db.get<PurchaseOrder>('purchaseOrder', c.params.id);

function update(c: Ctx) {
  const order = versioned(c, orderOf(c));
  const status = purchaseStatus(c, order);
  // Only an order without deliveries can change, since completed inbounds refer to its lines. The
  // message tells an ended order from one that has begun to arrive.
  if (status !== 'DRAFT') refuse(-6, order.ended ? '当前状态不能修改' : '已有入库，不能修改');
  const { supplierId, planArrivalDate, remark, items } = c.body;
  // A copy, because the matching below removes lines from it and the stored order must stay whole
  // until it is changed.
  const old = [...order.items];
  const lines = (items as PurchaseLine[]).map(line => {
    // Lines are matched by SKU and each old line is used once. With SKU 5 twice on the old order
    // and 5, 5, 8 on the form, the first two take one old line each and the 8 gets undefined, as a
    // new line.
    const same = old.findIndex(({ skuId }) => skuId === line.skuId);
    return purchaseLine(c, line, same < 0 ? undefined : old.splice(same, 1)[0]);
  });
  return show(c.db.change(order, { supplierId, planArrivalDate, remark, items: lines }), c);
}

function fromProduction(c: Ctx) {
  const { sourceOrderId, category, items } = c.body;
  c.db.get<ProductionOrder>('productionOrder', sourceOrderId);
  // May give several orders, since each line names its own supplier.
  const orders = addPurchases(c, items, { sourceOrderId, orderSource: 'PRODUCTION_ORDER' });
  // Fabric is answered with a mere count, other categories with the full orders.
  return category === 'FABRIC'
    ? { totalOrderCount: orders.length }
    : { orders: orders.map(order => show(order, c)) };
}

export default domain({
  tables: { purchaseOrder: '采购单' },
  seed: seedPurchaseOrders,
  routes: {
    'POST purchase/orders/list': list(
      c =>
        c.db
          .all<PurchaseOrder>('purchaseOrder')
          .map(order => withStatus(c, order))
          .reverse(),
      {
        keyword: like('purchaseOrderCode', 'supplierName'),
        purchaseOrderCode: like('purchaseOrderCode'),
        supplierKeyword: like('supplierName'),
        status: eq('status'),
        materialType: eq('materialType'),
        orderSource: eq('orderSource'),
        orderType: eq('orderType'),
        id: eq('id'),
        bizDateStart: from('bizDate'),
        bizDateEnd: until('bizDate'),
        isOverdue: eq('isOverdue'),
      },
      showRow,
    ),
    'POST purchase/orders/items/list': list(allLines, {
      purchaseOrderCode: like('purchaseOrderCode'),
      supplierKeyword: like('supplierName'),
      materialType: eq('materialType'),
      status: eq('status'),
      bizDateStart: from('bizDate'),
      bizDateEnd: until('bizDate'),
      materialKeyword: like('materialCode', 'materialName'),
    }),
    'GET purchase/orders/:id': one('purchaseOrder', show),
    'POST purchase/orders': sends({ supplierId: '供应商', ...NEEDED }, FIELDS, c => {
      const { supplierId, planArrivalDate, remark, items } = c.body;
      return show(addPurchase(c, items, { supplierId, planArrivalDate, remark }), c);
    }),
    'PUT purchase/orders/update/:id': sends(NEEDED, `${FIELDS} supplierId`, update),
    'PUT purchase/orders/:id/void': c => {
      const order = orderOf(c);
      // An order that is partly delivered may be voided, but not one that is completed or already
      // ended.
      if (!['DRAFT', 'RECEIVING'].includes(purchaseStatus(c, order))) refuse(-6, '当前状态不能作废');
      // The inbounds keep their own status, so what has arrived stays in stock.
      c.db.change(order, { ended: 'VOIDED' });
    },
    'POST purchase/orders/batch-from-production': sends(
      {
        sourceOrderId: '生产单',
        items: lines(
          '采购明细',
          { ...LINE, supplierId: '供应商' },
          `${TERMS} supplierName requireDate sourceOrderId sourceOrderCode`,
        ),
      },
      'sourceOrderCode category',
      fromProduction,
    ),
  },
});
