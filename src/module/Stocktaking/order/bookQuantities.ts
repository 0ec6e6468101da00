import type { InventoryApi } from '@/api/InventoryApi';
import { readAllPages } from '@/api/readPage';
import type { MaterialTypeValue } from '@/api/StocktakingApi';
import { materialTypeOf } from '@/components/material/materialKind';
import { qtyOf } from '@/components/quantity';

type WithSku = { materialSkuId?: number };

/** What tells colours and sizes apart. Not all replies write ids as numbers. */
export const skuOf = ({ materialSkuId }: WithSku) => String(materialSkuId);

/** What the books say that lies in a warehouse of these colours and sizes. */
export async function bookQuantities(
  api: InventoryApi,
  { warehouseId, materialType }: { warehouseId: number; materialType: MaterialTypeValue },
  wanted: readonly WithSku[],
) {
  const query = { warehouseId, warehouseType: materialTypeOf(materialType) };
  const hasAll = (rows: readonly WithSku[]) => {
    const found = new Set(rows.map(skuOf));
    return wanted.every(line => found.has(skuOf(line)));
  };
  const stock = await readAllPages(page => api.queryInventoryStockPage({ ...query, ...page }), 500, hasAll);
  const books = new Map(stock.map(row => [skuOf(row), qtyOf(row.quantity)]));
  // What has no row in the stock is not there.
  return (line: WithSku) => books.get(skuOf(line)) ?? 0;
}
