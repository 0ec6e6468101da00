/*
 * Fills the database with purchase orders in three rounds, and needs production orders, suppliers,
 * factories and materials to be there already. Server A first gets fixed odd cases, then older
 * production orders lead to purchases of what they need, and purchases of the last weeks fill up
 * the rest. Each round counts what exists before it adds, so the total follows from ALL and not
 * from how much an earlier round produced.
 */
import { addDays } from '../core/days.ts';
import { type Ctx, total } from '../core/domain.ts';
import { amount, series, upTo } from '../core/seed.ts';
import { materialNeed } from './bom.ts';
import type { Accessory, Fabric, Sku } from './materials.ts';
import { addPurchase, addPurchases } from './newPurchaseOrders.ts';
import type { Factory, Supplier } from './partners.ts';
import type { ProductionOrder } from './production.ts';
import type { PurchaseOrder } from './purchaseOrders.ts';
import { purchaseTerms } from './skus.ts';

/**
 * Limits before amount adapts them to the server. The older round stops at ALL less RECENT, 50
 * with these numbers, which leaves room for the recent one.
 */
const ALL = 90;
const RECENT = 40;
/** Pairs of supplier and kind of material in the last thirty days: more than one page of a report. */
const PAIRS = 22;

export function seedPurchaseOrders(c: Ctx) {
  const random = series(c, 'purchaseOrder');
  // A function, because the number grows while the rounds run.
  const count = () => c.db.all('purchaseOrder').length;
  const dated = (day: string): Partial<PurchaseOrder> => ({
    bizDate: day,
    createdDate: `${day} 11:30:00`,
    planArrivalDate: random.chance(0.85) ? addDays(day, random.int(7, 15)) : undefined,
    remark: random.chance(0.15) ? '请附检测报告' : undefined,
    // Servers send 0 as well as nothing for orders that come to the own warehouses.
    consignFactoryId: random.chance(0.2) ? 0 : undefined,
  });
  // The need is in usage units and is bought in whole purchase units: a need of 101 at a rate of
  // 50 gives 3. A missing rate or a rate of 0 counts as 1.
  const needOf = (order: ProductionOrder) =>
    [...materialNeed(order.bomLines, order.skus)].map(([skuId, need]) => {
      const { supplierId, unitPrice, conversionRate } = purchaseTerms(c, skuId);
      return { skuId, supplierId, unitPrice, quantity: Math.ceil(need / (conversionRate || 1)) };
    });

  // This must come first. The inbound seed finds these orders by their position and by their low
  // codes.
  if (c.server === 'A') addOdd(c, dated);

  // Production orders between 35 and 100 days old, so that their purchases do not fall among the
  // recent ones.
  const older = c.db
    .all<ProductionOrder>('productionOrder')
    .filter(({ orderDate }) => orderDate > addDays(c.today, -100) && orderDate < addDays(c.today, -35))
    .filter(({ ended }) => ended !== 'CANCELLED');
  for (const order of older) {
    const room = amount(c, ALL) - amount(c, RECENT) - count();
    // At most three lines, and no more than the room left, so that even one purchase order per
    // line stays within the limit.
    const lines = needOf(order).slice(0, Math.min(room, 3));
    const source = { sourceOrderId: order.id, orderSource: 'PRODUCTION_ORDER' } as const;
    addPurchases(c, lines, { ...dated(addDays(order.orderDate, 2)), ...source });
  }

  const pairs = supplierPairs(c).slice(0, amount(c, PAIRS));
  for (const n of upTo(amount(c, ALL) - count())) {
    // Goes round the pairs, so each has had a purchase before the first comes up again.
    const { supplierId, skus } = pairs[n % pairs.length];
    // Takes the first few SKUs of the pair, in tens from 40 to 600.
    const lines = skus.slice(0, random.int(1, 4)).map(sku => ({
      skuId: sku.id,
      unitPrice: sku.price,
      quantity: random.int(4, 60) * 10,
    }));
    // Spreads the orders over four weeks, oldest first. If amount leaves RECENT at 40, n = 0 falls
    // 28 days back, 20 falls 14 days back and 39 falls on yesterday.
    const day = addDays(c.today, Math.floor((n * 28) / amount(c, RECENT)) - 28);
    // Every fifth order counts as a batch, the others as entered by hand.
    addPurchase(c, lines, { ...dated(day), supplierId, orderSource: n % 5 ? 'MANUAL' : 'BATCH' });
  }
}

/** What each supplier sells of each kind. */
function supplierPairs(c: Ctx) {
  // A supplier gives up to two pairs, one for each kind. Deleted SKUs do not count, and a kind
  // with none left yields an empty array, which flatMap drops.
  return c.db.where<Supplier>('supplier', 'status', 'ACTIVE').flatMap(({ id: supplierId }) =>
    ['fabric', 'accessory'].flatMap(table => {
      const skus = c.db
        .where<Fabric | Accessory>(table, 'supplierId', supplierId)
        .flatMap(({ id }) => c.db.where<Sku>('sku', 'materialId', id).filter(({ deleted }) => !deleted));
      return skus.length > 0 ? { supplierId, skus } : [];
    }),
  );
}

/** Orders that show something a screen must cope with. */
function addOdd(c: Ctx, dated: (day: string) => Partial<PurchaseOrder>) {
  const day = addDays(c.today, -90);
  // Takes the first match without a check, so the production orders named below must exist on this
  // server.
  const orderBy = (code: string) => c.db.where<ProductionOrder>('productionOrder', 'orderCode', code)[0];
  const [{ id: factoryId }] = c.db.where<Factory>('factory', 'factoryType', 'OUTSOURCE');
  const [{ id: supplierId }] = c.db.all<Supplier>('supplier');
  const [fabric] = c.db.where<Fabric>('fabric', 'supplierId', supplierId);
  const skus = c.db.where<Sku>('sku', 'materialId', fabric.id);
  // Line i buys SKU i of the supplier's first fabric, so that fabric needs at least four SKUs for
  // the longest list below. The fields come last and can override the supplier, even with
  // undefined.
  const buy = (quantities: number[], fields: Partial<PurchaseOrder> = {}) => {
    const lines = quantities.map((quantity, i) => ({
      skuId: skus[i].id,
      quantity,
      unitPrice: skus[i].price,
    }));
    return addPurchase(c, lines, { ...dated(day), supplierId, ...fields });
  };
  // The order of these calls is fixed by the inbound seed, which receives by index: 120 of these
  // 300, and 10.1 of the 10.3 in the next order. A new case put between them would shift the
  // deliveries to the wrong orders.
  buy([300], { consignFactoryId: factoryId, sourceOrderId: orderBy('SC0169').id });
  buy([20, 10.3]);
  buy([50], { supplierId: undefined });
  buy([10, 10, 10, 5]);
  buy([80, 40]);

  const [{ materialSkuId }] = orderBy('SC0203').bomLines[0].usages;
  // Two purchases of one SKU for the same production order, both delivered to the factory.
  for (const quantity of [100, 40]) {
    const source = { consignFactoryId: factoryId, sourceOrderId: orderBy('SC0203').id };
    const recent = dated(addDays(c.today, -24));
    addPurchase(c, [{ skuId: materialSkuId, quantity, unitPrice: 22.5 }], {
      ...recent,
      ...source,
      supplierId,
    });
  }
  const covered = orderBy('SC0209');
  const [{ materialSkuId: skuId }] = covered.bomLines[2].usages;
  // One unit for each piece of the production order.
  const quantity = total(covered.skus.map(({ qty }) => qty));
  const source = { sourceOrderId: covered.id, orderSource: 'PRODUCTION_ORDER' } as const;
  addPurchase(c, [{ skuId, quantity, unitPrice: 18 }], {
    ...dated(addDays(c.today, -20)),
    ...source,
    supplierId,
  });
}
