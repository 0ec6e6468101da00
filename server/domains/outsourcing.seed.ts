/*
 * Fills the table of outsource orders with up to 72 numbered examples and adds receipts for those
 * that had goods back. The number decides the date, the factory, whether the order is void and how
 * much returned, while a random series sets prices, steps and delivery days. Production orders and
 * factories have to be stored first, and each order is added before its receipts, which refer to
 * the ids of its lines.
 */
import { addDays, earliest } from '../core/days.ts';
import type { Ctx } from '../core/domain.ts';
import { series, upTo } from '../core/seed.ts';
import type { OutsourceOrder } from './outsourcing.ts';
import type { Factory } from './partners.ts';
import { isUntouched } from './production.seed.ts';
import type { ProductionOrder } from './production.ts';
import { stepsOf } from './productionRules.ts';
import type { RecoveryRecord } from './recoveries.ts';

/**
 * Orders with these numbers are cancelled and get no receipts, and they don't use up a turn in
 * STATES.
 */
const VOIDED = [20, 40, 50, 64];

/** Which orders are out, partly back or back, in turns. */
const STATES = 'bbpobobpoopboopbo';

/** How much of the order with this number has come back. */
function shareBack(n: number) {
  if (VOIDED.includes(n)) return 0;
  // Counts valid orders from zero: 21 has one void number before it, so it stands at 19, which
  // wraps round the 17 letters to index 2, a p, and half comes back.
  const valid = n - 1 - VOIDED.filter(voided => voided < n).length;
  return { b: 1, p: 0.5, o: 0 }[STATES[valid % STATES.length]] ?? 0;
}

/** Numbers 61 to 64 belong to one order, whose step two factories share. */
const isShared = (n: number) => n > 60 && n < 65;

/** Twenty-four factories take turns. */
function turnOf(n: number) {
  // The pair 63 and 64 fits into the turns around it: 60 gets 19, these get 20, and 65 goes on
  // with 21.
  if (isShared(n)) return n < 63 ? 9 : 20;
  return n > 64 ? (n - 44) % 24 : (n + 7) % 24;
}

/**
 * Spread last into the order, and on server A only, so these values replace the usual ones, even
 * where they are undefined.
 */
const ODD: Record<number, Partial<OutsourceOrder>> = {
  2: { factoryId: undefined },
  3: { paidBillNo: 'FK0001' },
  4: { unitPrice: undefined },
};

export function seedOutsourcing(c: Ctx) {
  const random = series(c, 'outsourceOrder');
  const factories = c.db
    .where<Factory>('factory', 'processingType', 'PROCESS')
    .filter(({ factoryType, status }) => factoryType === 'OUTSOURCE' && status === 'ACTIVE');
  const orders = c.db
    .all<ProductionOrder>('productionOrder')
    .filter(order => order.ended !== 'CANCELLED' && !isUntouched(order) && stepsOf(c, order).length > 0);
  const shared = c.db.where<ProductionOrder>('productionOrder', 'orderCode', 'SC0207')[0];

  for (const n of upTo(72)) {
    // Server B gets only every fifth number.
    if (c.server === 'B' && n % 5) continue;
    // Numbers 1 to 40 fall on the days from 74 to 35 days ago, 41 to 72 between 29 and 2 days ago.
    const orderDate = addDays(c.today, n <= 40 ? n - 75 : Math.floor((n - 41) * 0.9) - 29);
    const share = c.server === 'A' && n === 1 ? 1.1 : shareBack(n);
    // The production order must be older than the outsource order, and one that has ended fits
    // only if all goods came back. At least one has to be left, since the index below is taken
    // modulo their count.
    const begun = orders
      .filter(order => order.orderDate < orderDate && order.orderDate > addDays(c.today, -100))
      .filter(order => !order.ended || share >= 1);
    const production = isShared(n) && shared ? shared : begun[(n * 7) % begun.length];
    const steps = stepsOf(c, production);
    const step = isShared(n) ? steps[1] : random.pick(steps.slice(1));
    // Quantities are rounded up: of 33 pieces 14 are sent out, or 9 for each of the orders that
    // share a step.
    const order = c.db.add<OutsourceOrder>('outsourceOrder', {
      orderCode: c.db.nextCode('WX'),
      cancelled: VOIDED.includes(n),
      feiTicketMode: 'SIMPLE',
      voidReason: VOIDED.includes(n) ? '加工厂排期已满' : undefined,
      productionOrderId: production.id,
      processId: step.processId,
      orderDate,
      factoryId: factories[turnOf(n) % factories.length].id,
      planDeliveryDate: n % 6 ? addDays(orderDate, random.int(7, 15)) : undefined,
      unitPrice: random.int(80, 900) / 100,
      remark: n % 10 === 0 ? '注意包装，勿压褶' : undefined,
      skuItems: production.skus.map(({ colorId, sizeId, qty }) => ({
        colorId,
        sizeId,
        sentQty: Math.ceil(qty * (isShared(n) ? 0.25 : 0.4)),
      })),
      ...(c.server === 'A' && ODD[n]),
    });
    if (share > 0) addReceipts(c, order, share);
  }
}

/** What came back whole mostly came in two loads. */
function addReceipts(c: Ctx, order: OutsourceOrder, share: number) {
  // These are running shares, not separate parts. Of 14 pieces sent and due back whole, ceil(5.6)
  // = 6 come first and the second load brings 14 - 6 = 8, so rounding loses no piece.
  const loads = share < 1 || order.id % 3 === 0 ? [1] : [0.4, 1];
  const sent = new Map<number, number>();
  for (const [i, load] of loads.entries()) {
    const skuItems = order.skuItems.map(({ id, sentQty }) => {
      const receivedQty = Math.ceil(sentQty * share * load) - (sent.get(id) ?? 0);
      sent.set(id, receivedQty);
      return { outsourceOrderSkuId: id, receivedQty };
    });
    // The loads arrive 6 and 10 days after the order, but not later than today.
    c.db.add<RecoveryRecord>('recoveryRecord', {
      recordCode: c.db.nextCode('JS'),
      outsourceOrderId: order.id,
      status: 'VALID',
      skuItems,
      recoveryDate: earliest(addDays(order.orderDate, 6 + i * 4), c.today),
      // Four people take turns at the gate.
      receiverId: c.db.all('staff')[(order.id + i) % 4].id,
      remark: (order.id + i) % 3 ? undefined : '已点数，外箱有破损',
    });
  }
}
