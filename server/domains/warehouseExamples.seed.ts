/*
 * Adds sample rows on top of what other seeds have stored: extra SKUs with stock, purchases with
 * their deliveries, and stocktaking plans with their counts. The functions share only the context
 * and its database, but they build on rows found there, so materials, warehouses and draft
 * purchases must exist first. Goods go to the first warehouse of the fitting type, 1 for fabric
 * and 2 otherwise.
 */
import { addDays } from '../core/days.ts';
import { type Ctx, holdings } from '../core/domain.ts';
import { upTo } from '../core/seed.ts';
import type { Accessory, Fabric, Sku } from './materials.ts';
import { addPurchase } from './newPurchaseOrders.ts';
import type { PurchaseInbound } from './purchaseInbounds.ts';
import { type PurchaseOrder, purchaseStatus } from './purchaseOrders.ts';
import type { OpeningStock, Warehouse } from './stock.ts';
import type { CountOrder, CountPlan } from './stocktaking.ts';

const mainWarehouse = (c: Ctx, type: 1 | 2) => c.db.where<Warehouse>('warehouse', 'type', type)[0];

/** A colour that a fabric no longer has, and an accessory that has one colour in two sizes. */
export function seedSkus(c: Ctx) {
  const skusOf = (table: string, code: string) => {
    const [{ id }] = c.db.where<Fabric | Accessory>(table, 'code', code);
    return c.db.where<Sku>('sku', 'materialId', id);
  };
  // Copies an existing SKU with a few fields changed; id and ver are left out so that the copy
  // becomes a row of its own. The opening stock needs the new id, so the SKU is added first.
  const add = ({ id, ver, ...like }: Sku, more: Partial<Sku>) => {
    const sku = c.db.add<Sku>('sku', { ...like, ...more });
    const warehouseId = mainWarehouse(c, like.materialType === 'FABRIC' ? 1 : 2).id;
    c.db.add<OpeningStock>('openingStock', { warehouseId, skuId: sku.id, quantity: 120 });
  };
  add(skusOf('fabric', 'F-7')[0], {
    colorName: '旧米白',
    colorCode: 'OLD1',
    colorHex: '#f2ead8',
    deleted: 1,
  });
  add(skusOf('accessory', 'FL-3')[1], { spec: '加长80cm' });
}

const FINISHED = 20;

/** The newest purchases have all come in, the last one in two deliveries. */
export function seedFinishedPurchases(c: Ctx) {
  const recent = c.db
    .all<PurchaseOrder>('purchaseOrder')
    .filter(order => order.supplierId && purchaseStatus(c, order) === 'DRAFT')
    .slice(-FINISHED);
  for (const n of upTo(FINISHED)) {
    // The remainder starts over when fewer than 20 drafts are found. At least one is required,
    // since n % 0 is NaN and finds no order.
    const { supplierId, items } = recent[n % recent.length];
    // Four purchases share a day: n = 17 to 20 give yesterday, n = 16 two days ago, and n = 1
    // gives -1 - 4, five days ago.
    const day = addDays(c.today, -1 - Math.floor((FINISHED - n) / 4));
    const lines = items.map(({ skuId, unitPrice }) => ({ skuId, unitPrice, quantity: 10 * n }));
    const order = addPurchase(c, lines, {
      supplierId,
      bizDate: day,
      createdDate: `${day} 09:20:00`,
      planArrivalDate: c.today,
    });
    const { materialType } = c.db.get<Sku>('sku', lines[0].skuId);
    // The last order has 200 of each line, which arrive as 80 and 120; the shares must add up to 1
    // for the whole quantity to come in.
    for (const share of n === FINISHED ? [0.4, 0.6] : [1]) {
      c.db.add<PurchaseInbound>('purchaseInbound', {
        inboundCode: c.db.nextCode('RK'),
        status: 'COMPLETED',
        purchaseOrderId: order.id,
        inboundDate: c.today,
        createdDate: `${c.today} 08:10:00`,
        hasPaymentRecord: false,
        warehouseId: mainWarehouse(c, materialType === 'FABRIC' ? 1 : 2).id,
        receiverId: c.user.id,
        items: order.items.map(({ id, quantity, unitPrice }) => ({
          orderItemId: id,
          planQty: quantity,
          quantity: quantity * share,
          unitPrice,
        })),
      });
    }
  }
}

/** Today's plans: one for accessories and one for fabric that wait, one of each that was counted, once in fifty lines. */
export function seedCounts(c: Ctx) {
  // The warehouse type, then the number of lines in each count order; an empty list leaves the
  // plan without any.
  const plans: [1 | 2, number[]][] = [
    [2, []],
    [1, []],
    [2, [6, 4]],
    [1, [50]],
  ];
  for (const [type, batches] of plans) {
    const warehouse = mainWarehouse(c, type);
    const dated = { bizDate: c.today, createdDate: `${c.today} 08:20:00` };
    const made = { code: c.db.nextCode('PJ'), voided: false, warehouseId: warehouse.id };
    const { id: planId } = c.db.add<CountPlan>('countPlan', { ...made, ...dated });
    const held = [...(holdings(c).get(warehouse.id) ?? [])].filter(([, quantity]) => quantity > 50);
    // Each batch starts at the first held SKU, so with sizes 6 and 4 the first four are counted
    // twice. Each of the two counts is half the book quantity, rounded down: 101 gives 50 and 50.
    for (const [i, size] of batches.entries()) {
      c.db.add<CountOrder>('countOrder', {
        code: c.db.nextCode('PD'),
        voided: false,
        planId,
        batchNo: i + 1,
        ...dated,
        items: held.slice(0, size).map(([skuId, bookQty], n) => ({
          materialSkuId: Number(skuId),
          bookQty,
          countQty: Math.floor(bookQty / batches.length),
          remark: n % 10 === 9 ? '外包装破损' : undefined,
        })),
      });
    }
  }
}
