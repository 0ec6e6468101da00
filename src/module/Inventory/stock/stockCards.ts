import type { InventoryStock, StockPage } from '@/api/InventoryApi';
import { groupBy } from '@/components/values/groupBy';
import { qtyOf, sumQty } from '@/components/values/quantity';

/** What one warehouse holds of a material or style, in all its colours and sizes. */
export type StockCard = Pick<
  InventoryStock,
  'warehouseName' | 'materialCode' | 'materialName' | 'zvDocCaptions'
> & {
  groupKey: string;
  totalQuantity: number;
  unitName: string;
  skus: InventoryStock[];
};

export const groupKeyOf = ({ warehouseId, warehouseName, materialCode }: Partial<InventoryStock>) =>
  `${warehouseId ?? warehouseName ?? 0}-${materialCode ?? ''}`;

/** One card for each material in each warehouse, in the order of the rows. */
export function groupSkusToCards(rows: readonly InventoryStock[], fallbackUnit = ''): StockCard[] {
  return groupBy(rows, groupKeyOf).map(([groupKey, skus]) => {
    const [{ warehouseName, materialCode, materialName, zvDocCaptions, unitName }] = skus;
    return {
      groupKey,
      warehouseName,
      materialCode,
      materialName,
      zvDocCaptions,
      totalQuantity: sumQty(skus, sku => sku.quantity),
      unitName: unitName || fallbackUnit,
      skus,
    };
  });
}

type UnitTotal = { unitName: string; quantity: number };

const GROUP_COUNT = '__groupCount';

/** The quantities of the whole query by unit, as the server tells them; without its word, those of the cards. */
export function totalQuantities(cards: readonly StockCard[], sum?: StockPage['sum'] | null): UnitTotal[] {
  if (sum)
    return Object.entries(sum)
      .filter(([unitName]) => unitName !== GROUP_COUNT)
      .map(([unitName, quantity]) => ({ unitName, quantity: qtyOf(quantity) }));
  return groupBy(cards, card => card.unitName).map(([unitName, group]) => ({
    unitName,
    quantity: sumQty(group, card => card.totalQuantity),
  }));
}

export function totalGroupCount(cards: readonly StockCard[], sum?: StockPage['sum'] | null) {
  const count: unknown = sum?.[GROUP_COUNT];
  return typeof count === 'number' && Number.isFinite(count) ? count : cards.length;
}

/** Two decimals at most, of the number exactly as it is stored; 0 for nothing. */
export const formatQuantity = (quantity: number | null | undefined) =>
  String(Number(qtyOf(quantity).toFixed(2)));

/** Names once each, in the order of the user's language. */
const namesOf = (skus: readonly InventoryStock[], field: 'colorName' | 'spec') =>
  [...new Set(skus.map(sku => sku[field]))]
    .filter(name => !!name)
    .sort((a = '', b = '') => a.localeCompare(b)) as string[];

/** What there is of a style by colour and size. */
export const colorSizeMatrix = (skus: readonly InventoryStock[]) => ({
  colors: namesOf(skus, 'colorName'),
  sizes: namesOf(skus, 'spec'),
  quantity: (color: string, size: string) =>
    sumQty(
      skus.filter(sku => sku.colorName === color && sku.spec === size),
      sku => sku.quantity,
    ),
});
