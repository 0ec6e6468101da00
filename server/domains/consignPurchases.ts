/*
 * Answers with a summary of consigned purchases for each production order id in the request body.
 * The purchase orders of an id are gathered, grouped by kind of material, and boiled down to dates
 * and quantities. Everything is worked out at the time of the request and nothing is stored.
 */
import { earliest, latest } from '../core/days.ts';
import { type Ctx, domain, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import type { PurchaseInbound } from './purchaseInbounds.ts';
import { type PurchaseOrder, received } from './purchaseOrders.ts';

/** How the purchases that go straight to factories have come along, by production order and kind. */
function consignSummaries(c: Ctx) {
  const ids = c.request.body as number[];
  const ofOrder = (id: number) =>
    c.db
      .where<PurchaseOrder>('purchaseOrder', 'sourceOrderId', id)
      .filter(({ consignFactoryId, ended }) => consignFactoryId && ended !== 'VOIDED');
  // Ids without such purchases get no key in the reply, rather than an empty summary.
  const found = ids.map(id => [id, ofOrder(id)] as const).filter(([, orders]) => orders.length > 0);
  return Object.fromEntries(found.map(([id, orders]) => [id, consignSummary(c, orders)]));
}

function consignSummary(c: Ctx, orders: readonly PurchaseOrder[]) {
  // The first item decides the kind for the whole purchase order, so an order without items would
  // throw here.
  const kinds = Map.groupBy(orders, ({ items }) => String(named(c, { skuId: items[0].skuId }).materialType));
  const byKind = <T>(read: (ofKind: PurchaseOrder[]) => T) =>
    Object.fromEntries([...kinds].map(([kind, ofKind]) => [kind, read(ofKind)]));
  // Missing dates become empty lists, which flatMap drops before the comparison. Batches hold one
  // entry per purchase order: items of 100 and 50, of which only the first has come in, give
  // plannedQty 150 and receivedQty 100.
  return {
    materialTypes: [...kinds.keys()],
    datesByType: byKind(ofKind => ({
      firstPurchaseDate: earliest(...ofKind.map(({ bizDate }) => bizDate)),
      latestInboundDate: latest(...ofKind.flatMap(order => inboundDates(c, order))),
      earliestPlanArrivalDate: earliest(...ofKind.flatMap(({ planArrivalDate }) => planArrivalDate ?? [])),
    })),
    batchesByType: byKind(ofKind =>
      ofKind.map(({ items }) => ({
        plannedQty: total(items.map(({ quantity }) => quantity)),
        receivedQty: total(items.map(({ id }) => received(c).get(id) ?? 0)),
      })),
    ),
  };
}

/**
 * Inbounds that aren't completed don't count as arrivals.
 */
const inboundDates = (c: Ctx, { id }: PurchaseOrder) =>
  c.db
    .where<PurchaseInbound>('purchaseInbound', 'purchaseOrderId', id)
    .filter(({ status }) => status === 'COMPLETED')
    .flatMap(({ inboundDate }) => inboundDate ?? []);

export default domain({
  tables: {},
  routes: { 'POST api/v1/purchase/consign-orders/summary-by-prod-orders': consignSummaries },
});
