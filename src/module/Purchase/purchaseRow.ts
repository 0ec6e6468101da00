import type { PurchaseOrderItemVO, PurchaseOrderLine } from '@/api/PurchaseOrderApi';
import { ifSet } from '@/api/query';
import { dotColor } from '@/components/material/materialKind';
import { type MaterialRow, withKeys } from '@/components/material/materialRow';
import { numberText, parseNumber } from '@/components/values/number';

/** A row of a form about something that is bought. */
export type PurchaseRow = MaterialRow & Omit<PurchaseOrderLine, 'quantity' | 'unitPrice'> & { key: string };

type Item = Partial<
  Pick<PurchaseOrderItemVO, 'materialType' | 'colorHex' | 'quantity' | 'unitPrice' | 'purchaseUnitName'>
>;

/** The lines of a bill as a form shows them, each with a key made of what it is about. */
export const rowsOf = <Line extends Item>(lines: readonly Line[], aboutOf: (line: Line) => unknown) =>
  withKeys(lines, aboutOf).map(line => ({
    ...line,
    rowKey: line.key,
    colorHex: dotColor(line.materialType, line.colorHex),
    unitName: line.purchaseUnitName,
    quantity: numberText(line.quantity),
    unitPrice: numberText(line.unitPrice),
  }));

export const materialToSend = (row: PurchaseRow) => ({
  ...ifSet(row, 'materialId', 'materialType', 'materialCode', 'materialName'),
  ...ifSet(row, 'skuId', 'colorCode', 'specification'),
});

/** An empty price is not sent; one that is no number goes as null. */
export const termsToSend = (row: PurchaseRow) => ({
  quantity: parseNumber(row.quantity) ?? 0,
  unitPrice: row.unitPrice?.trim() ? (parseNumber(row.unitPrice) ?? null) : undefined,
  ...ifSet(row, 'purchaseUnit', 'usageUnit', 'conversionRate'),
});
