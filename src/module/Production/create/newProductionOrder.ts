import type { NewProductionOrder } from '@/api/ProductionOrderApi';
import type { StyleColorSize, StyleColorSizes } from '@/api/Style';
import { today } from '@/components/date/day';
import { linesOf } from '@/components/grid/linesOf';
import type { QtyMatrix } from '@/components/values/QtyMatrix';

export type Named = { id: number; name?: string | null; code?: string | null };

export type PickedStyle = { id: number; code: string; name: string };

/** Days are "YYYY-MM-DD". */
export type ProductionOrderDraft = {
  style?: PickedStyle;
  factory?: Named;
  customer?: Named;
  /** Today, for as long as it is empty. */
  orderDate: string;
  planDeliveryDate: string;
  purchaser?: Named;
  merchandiser?: Named;
  isUrgent: boolean;
  remark: string;
  qty: QtyMatrix;
};

type For = { customerId?: number; customerName?: string };

export const newDraft = ({ customerId, customerName }: For = {}): ProductionOrderDraft => ({
  customer: customerId ? { id: customerId, name: customerName } : undefined,
  orderDate: '',
  planDeliveryDate: '',
  isUrgent: false,
  remark: '',
  qty: {},
});

export const orderDateOf = ({ orderDate }: ProductionOrderDraft) => orderDate || today();

/** "晨光制衣 (F001)" */
export const namedText = (item?: Named) =>
  item ? `${item.name ?? ''}${item.code ? ` (${item.code})` : ''}`.trim() || String(item.id) : '';

/** "K101 - 连帽卫衣" */
export const styleText = ({ id, code, name }: PickedStyle) =>
  `${code ?? ''}${name ? ` - ${name}` : ''}`.trim() || String(id);

export const axisOf = (items: readonly StyleColorSize[] = []) =>
  items.map(({ sid, name, code }) => ({ id: sid, name: name || code || String(sid) }));

/** One line for each colour and size of which something is ordered. */
export const skusOf = ({ colors, sizes }: StyleColorSizes, ordered: QtyMatrix) =>
  linesOf({ rows: axisOf(colors), columns: axisOf(sizes) }, ordered, (color, size, qty) => ({
    colorId: color.id,
    colorName: color.name,
    sizeId: size.id,
    sizeName: size.name,
    qty,
  }));

export const orderBody = (draft: ProductionOrderDraft, colorSizes: StyleColorSizes): NewProductionOrder => ({
  styleId: draft.style?.id as number,
  skus: skusOf(colorSizes, draft.qty),
  factoryId: draft.factory?.id,
  factoryName: draft.factory?.name || undefined,
  purchaserId: draft.purchaser?.id,
  purchaserName: draft.purchaser?.name || undefined,
  merchandiserId: draft.merchandiser?.id,
  merchandiserName: draft.merchandiser?.name || undefined,
  customerId: draft.customer?.id ?? null,
  planDeliveryDate: draft.planDeliveryDate || undefined,
  orderDate: orderDateOf(draft),
  isUrgent: draft.isUrgent ? 1 : 0,
  remark: draft.remark.trim() || undefined,
});
