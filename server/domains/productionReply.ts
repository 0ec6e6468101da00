/*
 * Builds what the server answers about production orders, as a row of a list or as one order by
 * itself. Both forms start from showCommon, which puts names, captions, materials and fabric
 * process orders around the stored fields and adds the buying figures of fabric and of
 * accessories. A row then gains its steps and their metrics, while a single order gains its
 * colours and sizes with what is finished and stored. The figures are worked out from the database
 * at each call, and nothing is written back.
 */
import { earliest, latest } from '../core/days.ts';
import { type Ctx, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { type BomLine, materialNeed, showBomLine, showRouteStep } from './bom.ts';
import { captions } from './documents.ts';
import { type FabricProcessOrder, showFabricProcessOrder } from './fabricProcessOrders.ts';
import type { Sku } from './materials.ts';
import type { OrderWithFigures, ProductionOrder } from './production.ts';
import { stepsOf } from './productionRules.ts';
import { inbounded, processMetrics, stepProgress } from './productionSteps.ts';
import type { PurchaseInbound } from './purchaseInbounds.ts';
import type { PurchaseOrder } from './purchaseOrders.ts';
import type { Requisition } from './requisitions.ts';
import { pictureIds } from './skus.ts';
import type { Style } from './styles.ts';

function materialItem(c: Ctx, line: BomLine) {
  const { id, materialType, materialCode, materialName, quantity, unitName, usageType } = showBomLine(
    c,
    line,
  );
  // The kind is decided by whether a fabric with this id exists, not by materialType. It picks the
  // key under which the usages are sent, and each usage is cut down to its quantity.
  const isFabric = c.db.find('fabric', line.materialId);
  return {
    id,
    materialType,
    materialCode,
    materialName,
    quantity,
    unitName,
    usageType,
    [isFabric ? 'fabricUsages' : 'accessoryUsages']: line.usages.map(usage => ({ quantity: usage.quantity })),
    ...captions(c, { centerDocIds: pictureIds(c, line.materialId) }),
  };
}

/** How far the buying and issuing of one kind of material has come. */
function materialFigures(c: Ctx, order: ProductionOrder, kind: 'FABRIC' | 'ACCESSORY') {
  // The lower-case name builds the reply's keys: FABRIC gives hasFabricPurchaseNode,
  // fabricPickedQty and so on. The two calls in showCommon therefore never overwrite each other.
  const name = kind.toLowerCase();
  const isOfKind = (skuId: number) => c.db.find<Sku>('sku', skuId)?.materialType === kind;
  // One line of the kind is enough for a purchase order to count, so an order that mixes fabric
  // and accessories gives its dates to both kinds.
  const purchases = c.db
    .where<PurchaseOrder>('purchaseOrder', 'sourceOrderId', order.id)
    .filter(({ ended, items }) => ended !== 'VOIDED' && items.some(({ skuId }) => isOfKind(skuId)));
  const inbounds = purchases
    .flatMap(({ id }) => c.db.where<PurchaseInbound>('purchaseInbound', 'purchaseOrderId', id))
    .filter(({ status }) => status === 'COMPLETED');
  const issues = c.db
    .where<Requisition>('requisition', 'productionOrderId', order.id)
    .filter(({ status, materialType }) => status === 'ACTIVE' && materialType === kind);
  // The need comes as pairs of SKU and quantity. It follows from the order's own BOM lines and its
  // pieces, whether or not anything has been bought yet.
  const needed = [...materialNeed(order.bomLines, order.skus)].filter(([skuId]) => isOfKind(skuId));
  // The node flag is 1 or 0, not a boolean, and depends on need alone. Completed inbounds without
  // a date are dropped by the empty array in flatMap before the latest is taken.
  return {
    [`has${name[0].toUpperCase()}${name.slice(1)}PurchaseNode`]: needed.length > 0 ? 1 : 0,
    [`${name}PurchaseSuggestedQty`]: total(needed.map(([, quantity]) => quantity)),
    [`${name}PickedQty`]: total(issues.flatMap(({ items }) => items.map(({ quantity }) => quantity))),
    [`${name}FirstPurchaseDate`]: earliest(...purchases.map(({ bizDate }) => bizDate)),
    [`${name}LastInboundDate`]: latest(...inbounds.flatMap(({ inboundDate }) => inboundDate ?? [])),
    [`${name}FirstRequisitionDate`]: earliest(...issues.map(({ requisitionDate }) => requisitionDate)),
  };
}

/** What a row and a single order have in common. */
function showCommon(order: OrderWithFigures, c: Ctx) {
  // These four are taken out so that they do not reach the reply in their stored form; the callers
  // put back what they want to show. The fabricPreprocessList stays in the fields, but the version
  // with names further down replaces it.
  const { ended, skus, bomLines, snapshotItems, ...fields } = order;
  return {
    ...named(c, fields),
    ...captions(c, { styleDocIds: c.db.find<Style>('style', order.styleId)?.centerDocIds }),
    materialItems: bomLines.map(line => materialItem(c, line)),
    fabricPreprocessList: order.fabricPreprocessList.map(item => named(c, item)),
    fabricProcessOrders: c.db
      .where<FabricProcessOrder>('fabricProcessOrder', 'productionOrderId', order.id)
      .map(made => showFabricProcessOrder(made, c)),
    ...materialFigures(c, order, 'FABRIC'),
    ...materialFigures(c, order, 'ACCESSORY'),
  };
}

export function showOrderRow(order: OrderWithFigures, c: Ctx) {
  // This is the style's route as it stands now, sent beside the order's own snapshotItems. The
  // metrics go by stepsOf, which prefers the snapshot, so a later change of the style does not
  // move them for an order that has one.
  const route = c.db.find<Style>('style', order.styleId)?.route ?? [];
  return {
    ...showCommon(order, c),
    snapshotItems: order.snapshotItems?.map(step => showRouteStep(c, step)),
    processRouteItems: route.map(step => showRouteStep(c, step)),
    processMetrics: processMetrics(c, order, stepsOf(c, order)),
  };
}

/** One order by itself: its colours and sizes in place of its steps. */
export function showOrder(order: OrderWithFigures, c: Ctx) {
  // An order without steps has no last step. Then finished stays undefined and the completed
  // quantity of each SKU falls back to 0.
  const lastStep = stepsOf(c, order).at(-1);
  const finished = lastStep && stepProgress(c, order, lastStep.processId);
  const stored = inbounded(c, order);
  const skus = order.skus.map((sku, i) => {
    const inboundedQty = stored.of(sku);
    // stepProgress maps order.skus in the same order, so index i is the same colour and size in
    // both lists. Sorting or filtering one of them would mix up the figures.
    const lastProcessCompletedQty = finished?.[i].completedQty ?? 0;
    // With 120 through the last step and 80 stored, 40 are pending. Without steps it would be 0 -
    // 80, which the floor turns into 0.
    const pendingInboundQty = Math.max(0, lastProcessCompletedQty - inboundedQty);
    // Only orders with an even id carry pendingInboundQty; for the others the key is absent, not
    // zero.
    return {
      ...named(c, sku),
      totalQty: sku.qty,
      inboundedQty,
      lastProcessCompletedQty,
      ...(order.id % 2 === 0 && { pendingInboundQty }),
    };
  });
  return { ...showCommon(order, c), skus };
}
