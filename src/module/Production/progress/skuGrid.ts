import type { ProductionOrderSku } from '@/api/ProductionOrder';
import type { Translate } from '@/app/i18n/i18n';
import { colorText, gridOf, sizeText } from '@/components/grid/axis';
import { qtyOf } from '@/components/values/quantity';

const getSkuQty = ({ qty, totalQty }: ProductionOrderSku) => Math.max(0, qtyOf(qty ?? totalQty));

/** An order's lines by colour and size. Lines of the same names share a cell, whatever their ids. */
export const skuGrid = (skus: readonly ProductionOrderSku[]) =>
  gridOf(skus, sku => {
    const color = colorText(sku);
    const size = sizeText(sku);
    return { row: { id: color, name: color }, column: { id: size, name: size }, qty: getSkuQty(sku) };
  });

/** "3 colours × 5 sizes". */
export function getSkuMatrixMeta(skus: readonly ProductionOrderSku[], translate: Translate) {
  const { rows, columns } = skuGrid(skus);
  return translate('productionOrder.detail.skuMatrixMeta', { c: rows.length, s: columns.length });
}
