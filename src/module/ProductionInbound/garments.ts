import type { NewProductionInbound } from '@/api/ProductionInboundApi';
import type { ProductionOrderDetail, ProductionOrderSku } from '@/api/ProductionOrder';
import { t } from '@/app/i18n/i18n';
import type { OpenLine } from '@/components/editor/openLines';
import { colorText, gridOf, sizeText } from '@/components/grid/axis';
import { clean } from '@/components/values/number';
import { matrixKey, type QtyMatrix } from '@/components/values/QtyMatrix';
import { qtyOf } from '@/components/values/quantity';

/** The colours and sizes of an order that can be taken in. Some have no name, and are told apart all the same. */
export const skusOf = (order?: ProductionOrderDetail) =>
  (order?.skus ?? [])
    .map(sku => ({
      ...sku,
      colorId: Number(sku.colorId),
      colorName: colorText(sku),
      sizeId: Number(sku.sizeId),
      sizeName: sizeText(sku),
    }))
    .filter(({ colorId, sizeId }) => colorId > 0 && sizeId > 0);

/** They stand in the order in which they first appear. */
export const axesOf = (order?: ProductionOrderDetail) =>
  gridOf(skusOf(order), ({ colorId, colorName, colorHex, sizeId, sizeName }) => ({
    row: { id: colorId, name: colorName, hex: colorHex || undefined },
    column: { id: sizeId, name: sizeName },
    qty: 0,
  }));

/** Whole pieces by colour and size. Where a cell has two lines, the later one counts. */
const piecesOf = (order: ProductionOrderDetail | undefined, read: (sku: ProductionOrderSku) => unknown) => {
  const pieces = skusOf(order).map(
    sku => [matrixKey(sku.colorId, sku.sizeId), Math.trunc(qtyOf(read(sku)))] as const,
  );
  return Object.fromEntries([...new Map(pieces)].filter(([, qty]) => qty > 0)) as QtyMatrix;
};

export const orderedQty = (order?: ProductionOrderDetail) => piecesOf(order, ({ qty }) => qty);

export const takenInQty = (order?: ProductionOrderDetail) =>
  piecesOf(order, ({ inboundedQty }) => inboundedQty);

/** What the last step has finished and no warehouse holds yet. */
export const pendingQty = (order?: ProductionOrderDetail) =>
  piecesOf(
    order,
    ({ pendingInboundQty, lastProcessCompletedQty, inboundedQty }) =>
      pendingInboundQty ?? clean(qtyOf(lastProcessCompletedQty) - qtyOf(inboundedQty)),
  );

/** The lines of a run stand as the order has them. */
export const linesInOrder = (
  order: ProductionOrderDetail | undefined,
  qty: QtyMatrix,
): NewProductionInbound['items'] => {
  const cells = new Map(
    skusOf(order).map(({ colorId, sizeId }) => [matrixKey(colorId, sizeId), { colorId, sizeId }]),
  );
  return [...cells].flatMap(([cell, sku]) => (qty[cell] ? { ...sku, inboundQty: qty[cell] } : []));
};

/** What is taken in of each colour and size, beside how much of the order has not come. More may come than was ordered. */
export function openGarments(order: ProductionOrderDetail, entered: QtyMatrix): OpenLine[] {
  const [ordered, takenIn] = [orderedQty(order), takenInQty(order)];
  return skusOf(order).map(({ colorId, colorName, sizeId, sizeName }) => {
    const key = matrixKey(colorId, sizeId);
    const told = takenIn[key] ?? 0;
    return {
      key,
      name: `${colorName} ${sizeName} ${t('productionInbound.pendingList.inboundedQty')}`,
      open: (ordered[key] ?? 0) - told,
      entered: entered[key] ?? 0,
      told,
      goesBelowZero: true,
    };
  });
}
