/*
 * Stores purchase orders for lines that callers send, filling what a line lacks from the purchase
 * terms of its material. Lines for different suppliers are first split into groups, each group
 * becomes one order, and each of its lines goes through the same filling step.
 */
import { now } from '../core/days.ts';
import type { Ctx, New } from '../core/domain.ts';
import type { Sku } from './materials.ts';
import type { PurchaseLine, PurchaseOrder } from './purchaseOrders.ts';
import { purchaseTerms } from './skus.ts';

type SentLine = New<PurchaseLine>;

/** A line as it is stored, with the units and the rate of its material unless others were sent. */
export function purchaseLine(c: Ctx, sent: SentLine, old?: PurchaseLine): SentLine {
  const terms = purchaseTerms(c, sent.skuId);
  const { skuId, quantity, unitPrice, requireDate = old?.requireDate } = sent;
  // An empty string counts as sent: it isn't replaced by the unit of the terms but ends up as
  // undefined.
  const purchaseUnit = String(sent.purchaseUnit ?? terms.purchaseUnit ?? '') || undefined;
  const usageUnit = String(sent.usageUnit ?? terms.usageUnit ?? '') || undefined;
  const { conversionRate = terms.conversionRate } = sent;
  const units = { purchaseUnit, usageUnit, conversionRate };
  return { id: old?.id, skuId, quantity, unitPrice, requireDate, ...units };
}

/**
 * The given fields come after the defaults and can replace them, such as the source, but items
 * comes last and is built from the lines alone.
 */
export const addPurchase = (c: Ctx, lines: readonly SentLine[], fields: Partial<PurchaseOrder>) =>
  c.db.add<PurchaseOrder>('purchaseOrder', {
    purchaseOrderCode: c.db.nextCode('CG'),
    orderSource: 'MANUAL',
    bizDate: c.today,
    createdDate: now(c),
    ...fields,
    items: lines.map(line => purchaseLine(c, line)),
  });

/** One order for each supplier and kind of material. */
export function addPurchases(
  c: Ctx,
  lines: readonly (SentLine & { supplierId?: number })[],
  fields: Partial<PurchaseOrder>,
) {
  const kindOf = (skuId: number) => c.db.get<Sku>('sku', skuId).materialType;
  // Lines without a supplier share a key for each kind, so they get orders of their own. No lines
  // make no orders.
  const groups = Map.groupBy(lines, ({ supplierId, skuId }) => `${supplierId} ${kindOf(skuId)}`);
  return [...groups.values()].map(group =>
    addPurchase(c, group, { ...fields, supplierId: group[0].supplierId }),
  );
}
