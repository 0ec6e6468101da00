/*
 * Fills the warehouses and then their opening stock. The stock steps read the warehouses back from
 * the table and pick them by position, so they depend on the order in which these were added.
 * Quantities in the main warehouses follow from what open production orders need, while the other
 * rows bring in negative, zero and uncounted stock. Skus, fabrics, factories, production orders
 * and purchase orders have to be there first.
 */
import { type Ctx, round } from '../core/domain.ts';
import { amount, series, words } from '../core/seed.ts';
import { materialNeed } from './bom.ts';
import type { Fabric, Sku } from './materials.ts';
import type { Factory } from './partners.ts';
import type { ProductionOrder } from './production.ts';
import type { PurchaseOrder } from './purchaseOrders.ts';
import type { FinishedWarehouse, OpeningStock, Warehouse } from './stock.ts';

const OWN_WAREHOUSES: [string, 1 | 2][] = [
  ['面料一仓', 1],
  ['面料二仓', 1],
  ['面料旧仓', 1],
  ['辅料一仓', 2],
  ['辅料二仓', 2],
  ['辅料旧仓', 2],
];

export function seedStock(c: Ctx) {
  // Has to run first: without warehouses the main stock would fall back to warehouse 0, and
  // seedOthers would find no second one.
  seedWarehouses(c);
  seedMainWarehouses(c);
  seedOthers(c);
}

function seedWarehouses(c: Ctx) {
  const add = (name: string, type: 1 | 2, factoryId?: number) => {
    // The name decides the flag. seedOthers leaves out warehouses with flag 0.
    const flag = name.includes('旧仓') ? 0 : 1;
    c.db.add<Warehouse>('warehouse', { code: c.db.nextCode('CK', 2), name, type, factoryId, flag });
  };
  for (const [name, type] of OWN_WAREHOUSES) add(name, type);
  const factories = c.db.all<Factory>('factory');
  for (const { id, factoryName } of factories.slice(0, amount(c, 39))) add(`${factoryName}面料仓`, 1, id);
  for (const { id, factoryName } of factories.slice(0, amount(c, 15))) add(`${factoryName}辅料仓`, 2, id);
  for (const name of words('成品一仓 成品二仓 样衣仓')) {
    c.db.add<FinishedWarehouse>('finishedWarehouse', { name, delflag: 0 });
  }
}

const skusInUse = (c: Ctx) => c.db.where<Sku>('sku', 'deleted', 0);

/** The first warehouse of each kind holds plenty of every Sku that an open order needs; a few others have run out. */
function seedMainWarehouses(c: Ctx) {
  const random = series(c, 'openingStock');
  // Adds up over all open orders: 30 of a Sku for one order and 12.5 for another make 42.5.
  const need = new Map<number, number>();
  for (const { bomLines, skus } of c.db.where<ProductionOrder>('productionOrder', 'ended', undefined)) {
    for (const [skuId, quantity] of materialNeed(bomLines, skus))
      need.set(skuId, (need.get(skuId) ?? 0) + quantity);
  }
  const bought = new Set(
    c.db.all<PurchaseOrder>('purchaseOrder').flatMap(({ items }) => items.map(({ skuId }) => skuId)),
  );
  // Only Skus that are neither needed nor bought may run out, so no open order is left short by
  // it.
  const idle = skusInUse(c).filter(({ id }) => !need.has(id) && !bought.has(id));
  // i counts through idle as a whole, not within one kind: of the places 0 to 6 only 0, 3 and 6
  // can be chosen. The amount must be at least 1, because slice(-0) returns the whole list.
  const lastOf = (kind: Sku['materialType'], count: number) =>
    idle.filter(({ materialType }, i) => materialType === kind && i % 3 === 0).slice(-amount(c, count));
  const soldOut = new Set([...lastOf('FABRIC', 4), ...lastOf('ACCESSORY', 3)]);
  const warehouses = c.db.all<Warehouse>('warehouse');
  for (const sku of skusInUse(c)) {
    const kind = sku.materialType === 'FABRIC' ? 1 : 2;
    // A need of 100 and a draw of 5000 give 4 * 100 + 500 = 900. Sold-out Skus use up no draw, so
    // a change to that set shifts the quantities of the Skus after it. They still get a row, with
    // 0.
    const quantity = soldOut.has(sku) ? 0 : round(4 * (need.get(sku.id) ?? 0) + random.int(2000, 15000) / 10);
    const warehouseId = warehouses.find(({ type }) => type === kind)?.id ?? 0;
    c.db.add<OpeningStock>('openingStock', { warehouseId, skuId: sku.id, quantity });
  }
}

function seedOthers(c: Ctx) {
  const random = series(c, 'otherStock');
  const warehouses = c.db.all<Warehouse>('warehouse').filter(({ flag }) => flag === 1);
  // The own warehouses were added first, so this is the second fabric warehouse, not the one that
  // seedMainWarehouses fills.
  const second = warehouses[1];
  const skusOf = (code: string) => {
    // The fabric must exist under the prefixed code, or fabric.id throws.
    const [fabric] = c.db.where<Fabric>('fabric', 'code', c.db.codePrefix + code);
    return c.db.where<Sku>('sku', 'materialId', fabric.id);
  };
  const add = (warehouseId: number, skuId: number, quantity: number | null) =>
    c.db.add<OpeningStock>('openingStock', { warehouseId, skuId, quantity });

  add(second.id, skusOf('F-2')[0].id, -12.5);
  add(second.id, skusOf('F-3')[0].id, 0);
  // null means not counted, which the stock list keeps apart from the 0 above.
  add(second.id, skusOf('F-4')[0].id, null);
  for (const { id } of skusOf('F-5')) add(second.id, id, random.int(100, 900));
  for (const warehouse of warehouses.filter(({ factoryId }) => factoryId).slice(0, amount(c, 20))) {
    // Drawn before the type is tested, so accessory warehouses use up a draw too.
    const fabric = `F-${random.int(5, 8)}`;
    if (warehouse.type === 1)
      for (const { id } of skusOf(fabric).slice(0, 3)) add(warehouse.id, id, random.int(20, 300));
  }
}
