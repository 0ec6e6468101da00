import { addDays, latest } from '../core/days.ts';
import { type Ctx, round } from '../core/domain.ts';
import { amount, series, upTo } from '../core/seed.ts';
import { materialNeed } from './bom.ts';
import type { CuttingOrder } from './cuttingOrders.ts';
import type { Sku } from './materials.ts';
import type { OutsourceOrder } from './outsourcing.ts';
import type { Factory } from './partners.ts';
import type { ProductionOrder } from './production.ts';
import type { Requisition } from './requisitions.ts';
import type { Warehouse } from './stock.ts';

/** Open orders on which work has begun, newest first. */
export const ordersAtWork = (c: Ctx) =>
  c.db
    .where<ProductionOrder>('productionOrder', 'ended', undefined)
    .filter(
      ({ id }) =>
        c.db.where<CuttingOrder>('cuttingOrder', 'productionOrderId', id).length > 0 ||
        c.db.where<OutsourceOrder>('outsourceOrder', 'productionOrderId', id).length > 0,
    )
    .toReversed();

const RECENT = 45;

export function seedRequisitions(c: Ctx) {
  const random = series(c, 'requisition');
  const orders = ordersAtWork(c).filter(({ bomLines }) => bomLines.length > 0);
  const warehouses = c.db.all<Warehouse>('warehouse');
  const ownFactory = c.db.all<Factory>('factory')[0].id;
  if (orders.length === 0) return;

  for (const n of upTo(amount(c, 66))) {
    const isRecent = n <= amount(c, RECENT);
    const older = orders.filter(({ orderDate }) => orderDate < addDays(c.today, -35));
    const order = isRecent || older.length === 0 ? orders[n % orders.length] : older[n % older.length];
    const materialType = Math.floor(n / orders.length) % 2 ? 'ACCESSORY' : 'FABRIC';
    const day = addDays(
      isRecent ? c.today : order.orderDate,
      isRecent ? -random.int(0, 29) : random.int(1, 4),
    );
    const requisitionDate = latest(day, order.orderDate);
    const items = [...materialNeed(order.bomLines, order.skus)]
      .filter(([skuId]) => c.db.get<Sku>('sku', skuId).materialType === materialType)
      .map(([materialSkuId, need]) => ({ materialSkuId, quantity: round(Math.ceil(need * 4) / 10) }));
    if (items.length === 0) continue;
    c.db.add<Requisition>('requisition', {
      orderCode: c.db.nextCode('LL'),
      status: n % 13 === 0 ? 'CANCELLED' : 'ACTIVE',
      materialType,
      requisitionDate: n % 9 === 0 ? `${requisitionDate} 09:30:00` : requisitionDate,
      productionOrderId: order.id,
      factoryId: order.factoryId ?? ownFactory,
      warehouseId: warehouses.find(({ type }) => type === (materialType === 'FABRIC' ? 1 : 2))?.id ?? 0,
      remark: n % 6 === 0 ? '补料' : undefined,
      items,
    });
  }
}
