import { daysBetween, latest } from '../core/days.ts';
import { type Ctx, domain, total } from '../core/domain.ts';
import { average, inRange, percent, report } from '../core/report.ts';
import type { Sku } from './materials.ts';
import type { PurchaseInbound } from './purchaseInbounds.ts';
import { amountOf, type PurchaseOrder, purchaseStatus, received } from './purchaseOrders.ts';

const ordersInRange = (c: Ctx) =>
  c.db
    .all<PurchaseOrder>('purchaseOrder')
    .filter(({ ended, bizDate }) => ended !== 'VOIDED' && inRange(c, bizDate))
    .filter(({ supplierId }) => !c.body.supplierId || supplierId === c.body.supplierId)
    .reverse();

const linesInRange = (c: Ctx) =>
  ordersInRange(c)
    .flatMap(({ id: orderId, supplierId, items }) =>
      items.map(item => ({
        orderId,
        supplierId,
        skuId: item.skuId,
        quantity: item.quantity,
        amount: amountOf(item),
        materialType: c.db.get<Sku>('sku', item.skuId).materialType,
        receivedQty: received(c).get(item.id) ?? 0,
      })),
    )
    .filter(({ materialType }) => !c.body.materialType || materialType === c.body.materialType);

type Line = ReturnType<typeof linesInRange>[0];

function figures(lines: Line[]) {
  const quantityOf = (some: Line[]) => total(some.map(({ quantity }) => quantity));
  const totalQty = quantityOf(lines);
  const receivedQty = total(lines.map(line => line.receivedQty));
  return {
    totalAmount: total(lines.map(({ amount }) => amount)),
    orderCount: new Set(lines.map(({ orderId }) => orderId)).size,
    totalQty,
    fabricQty: quantityOf(lines.filter(({ materialType }) => materialType === 'FABRIC')),
    accessoryQty: quantityOf(lines.filter(({ materialType }) => materialType === 'ACCESSORY')),
    receivedQty,
    pendingQty: total(lines.map(line => Math.max(0, line.quantity - line.receivedQty))),
    receivedRate: percent(receivedQty, totalQty),
  };
}

function bySupplier(c: Ctx) {
  const lines = linesInRange(c);
  const groups = Map.groupBy(lines, ({ supplierId, materialType }) => `${supplierId} ${materialType}`);
  const rows = [...groups.values()].map(group => {
    const [{ supplierId, materialType }] = group;
    const materialTypeName = materialType === 'FABRIC' ? '面料' : '辅料';
    return { supplierId, materialType, materialTypeName, ...figures(group) };
  });
  return { kpi: figures(lines), rows };
}

function bySku(c: Ctx) {
  const lines = linesInRange(c);
  const { totalQty, receivedQty, pendingQty } = figures(lines);
  const materials = new Set(lines.map(({ skuId }) => c.db.get<Sku>('sku', skuId).materialId));
  const rows = [...Map.groupBy(lines, ({ skuId }) => skuId)].map(([skuId, ofSku]) => {
    const { orderCount, totalAmount, ...sums } = figures(ofSku);
    const quantities = { totalQty: sums.totalQty, receivedQty: sums.receivedQty };
    return { skuId, orderCount, totalAmount, ...quantities, receivedRate: sums.receivedRate };
  });
  return { kpi: { materialCount: materials.size, totalQty, receivedQty, pendingQty }, rows };
}

/** When the last of the goods came in, of an order that is complete. */
function completedOn(c: Ctx, order: PurchaseOrder) {
  if (purchaseStatus(c, order) !== 'COMPLETED') return undefined;
  const inbounds = c.db.where<PurchaseInbound>('purchaseInbound', 'purchaseOrderId', order.id);
  const days = inbounds.filter(({ status }) => status === 'COMPLETED').flatMap(row => row.inboundDate ?? []);
  return latest(...days);
}

function timeliness(c: Ctx, orders: readonly PurchaseOrder[]) {
  const planned = orders.flatMap(order =>
    order.planArrivalDate ? { plan: order.planArrivalDate, day: completedOn(c, order), order } : [],
  );
  const completed = planned.flatMap(({ plan, day }) => (day ? daysBetween(plan, day) : []));
  const late = completed.filter(days => days > 0);
  const isOpen = (order: PurchaseOrder) => ['DRAFT', 'RECEIVING'].includes(purchaseStatus(c, order));
  return {
    counts: {
      onTimeCompletedCount: completed.length - late.length,
      overdueCompletedCount: late.length,
      pendingOverdueCount: planned.filter(({ plan, order }) => plan < c.today && isOpen(order)).length,
      missingPlanCount: orders.length - planned.length,
    },
    completedWithPlanCount: completed.length,
    timelyRate: percent(completed.length - late.length, completed.length),
    avgOverdueDays: average(late),
  };
}

function supplyTimeliness(c: Ctx) {
  const orders = ordersInRange(c);
  const suppliers = Map.groupBy(orders, ({ supplierId }) => supplierId);
  const { counts, completedWithPlanCount, timelyRate: overallTimelyRate } = timeliness(c, orders);
  const rows = [...suppliers].map(([supplierId, ofSupplier]) => {
    const { counts, timelyRate, avgOverdueDays } = timeliness(c, ofSupplier);
    return { supplierId, purchaseOrderCount: ofSupplier.length, ...counts, timelyRate, avgOverdueDays };
  });
  return {
    kpi: { supplierCount: suppliers.size, overallTimelyRate, completedWithPlanCount, ...counts },
    rows,
  };
}

export default domain({
  tables: {},
  routes: {
    'POST api/v1/statistics/material-purchase-summary/list': report('materialType supplierId', bySupplier),
    'POST api/v1/statistics/material-purchase-summary/details': report('materialType supplierId', bySku),
    'POST api/v1/statistics/supply-timeliness-rate/list': report('supplierId', supplyTimeliness),
  },
});
