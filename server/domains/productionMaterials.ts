import { addDays } from '../core/days.ts';
import { type Ctx, domain, holdings, total } from '../core/domain.ts';
import { named } from '../core/links.ts';
import { sends } from '../core/sends.ts';
import { materialNeed } from './bom.ts';
import { imageUrl } from './documents.ts';
import type { Sku } from './materials.ts';
import type { ProductionOrder } from './production.ts';
import { type PurchaseOrder, received } from './purchaseOrders.ts';
import type { Requisition } from './requisitions.ts';
import { pictureIds, purchaseTerms, unitName } from './skus.ts';

/** Every Sku in the bill of materials, also those of colours and sizes that weren't ordered. */
export const skusOf = ({ bomLines }: ProductionOrder) => [
  ...new Set(bomLines.flatMap(({ usages }) => usages.map(({ materialSkuId }) => materialSkuId))),
];

/** Undefined when there is nothing to add up, which isn't the same as 0. */
const sumOf = (quantities: number[]) => (quantities.length > 0 ? total(quantities) : undefined);

export const issued = (c: Ctx, order: ProductionOrder, materialSkuId: number) =>
  sumOf(
    c.db
      .where<Requisition>('requisition', 'productionOrderId', order.id)
      .filter(({ status }) => status === 'ACTIVE')
      .flatMap(({ items }) => items.filter(item => item.materialSkuId === materialSkuId))
      .map(({ quantity }) => quantity),
  );

/** Bought for this order and come in, in usage units. */
function purchased(c: Ctx, order: ProductionOrder, skuId: number) {
  const lines = c.db
    .where<PurchaseOrder>('purchaseOrder', 'sourceOrderId', order.id)
    .filter(({ ended }) => ended !== 'VOIDED')
    .flatMap(({ items }) => items.filter(item => item.skuId === skuId));
  const came = lines.filter(({ id }) => received(c).has(id));
  return {
    ordered: sumOf(lines.map(({ quantity, conversionRate }) => quantity * (conversionRate || 1))),
    came: sumOf(came.map(({ id, conversionRate }) => (received(c).get(id) ?? 0) * (conversionRate || 1))),
  };
}

const inStock = (c: Ctx, skuId: number) =>
  sumOf([...holdings(c).values()].flatMap(shelf => shelf.get(skuId) ?? []));

function materialProgress(c: Ctx, order: ProductionOrder) {
  const need = materialNeed(order.bomLines, order.skus);
  return skusOf(order).map(skuId => {
    const { materialType, materialName, materialCode, unitName, colorName, specification } = named(c, {
      skuId,
    });
    const { ordered, came } = purchased(c, order, skuId);
    return {
      materialType,
      materialName,
      materialCode,
      unitName,
      colorName,
      specification,
      planQty: need.get(skuId) ?? null,
      purchaseQty: ordered ?? null,
      inboundQty: came ?? null,
      requisitionQty: issued(c, order, skuId) ?? null,
      currentStockQty: inStock(c, skuId) ?? null,
    };
  });
}

const FABRIC_DAYS = 14;

function purchaseDraft(c: Ctx, order: ProductionOrder, category: Sku['materialType']) {
  return [...materialNeed(order.bomLines, order.skus)]
    .filter(([skuId]) => c.db.get<Sku>('sku', skuId).materialType === category)
    .map(([skuId, quantity]) => {
      const terms = purchaseTerms(c, skuId);
      const purchasedQty = purchased(c, order, skuId).ordered ?? 0;
      return {
        ...named(c, { skuId, ...terms }),
        purchaseUnitName: unitName(c, skuId, terms.purchaseUnit),
        usageUnitName: unitName(c, skuId, terms.usageUnit),
        quantity,
        purchasedQty,
        ...(skuId % 2 === 0 && { remainingQty: Math.max(0, total([quantity, -purchasedQty])) }),
        requireDate: addDays(order.orderDate, FABRIC_DAYS),
      };
    });
}

/** What one garment takes of each Sku, by colour and size of the garment. */
function bomSnapshot(c: Ctx, order: ProductionOrder) {
  const usages = order.bomLines.flatMap(line => line.usages);
  return skusOf(order).map(materialSkuId => {
    const names = named(c, { materialSkuId });
    const { materialId, materialType, materialName, unitName, colorCode, colorName, spec } = names;
    const isFabric = materialType === 'FABRIC';
    return {
      materialId,
      materialSkuId,
      materialType,
      materialName,
      unitName,
      imageUrl: imageUrl(c, pictureIds(c, materialId)),
      [isFabric ? 'fabricUsages' : 'accessoryUsages']: usages
        .filter(usage => usage.materialSkuId === materialSkuId)
        .map(({ garmentColorId, garmentSizeId = null, quantity }) => ({
          garmentColorId,
          garmentSizeId,
          quantity,
          ...(isFabric ? { colorCode } : { color: colorName, spec }),
        })),
    };
  });
}

const orderOf = (c: Ctx) => c.db.get<ProductionOrder>('productionOrder', c.params.id);

export default domain({
  tables: {},
  routes: {
    'GET api/v1/production/orders/:id/material-progress': c => ({ rows: materialProgress(c, orderOf(c)) }),
    'GET api/v1/production/orders/:id/material-purchase-draft': sends({ category: '物料类型' }, '', c => ({
      items: purchaseDraft(c, orderOf(c), c.body.category),
    })),
    'GET api/v1/production/orders/:id/bom-snapshot': c => ({ items: bomSnapshot(c, orderOf(c)) }),
  },
});
