import type { OutsourceOrderDetail, OutsourceReceipt } from '@/api/OutsourceOrder';
import { t } from '@/app/i18n/i18n';
import { textsOf } from '@/components/editor/texts';
import { isNoAmount, parseNumber } from '@/components/values/number';
import type { QtyMatrix } from '@/components/values/QtyMatrix';
import { enteredLines, keyOf } from '../skuCells';

/** Goods that come back, as they are written down at the gate. */
export type ReceiptDraft = {
  /** Empty until another day than today is chosen. */
  recoveryDate: string;
  receiverId?: number;
  receiverName: string;
  unitPrice: string;
  remark: string;
  /** How many pieces of each colour and size have come. */
  qty: QtyMatrix;
};

export const noReceipt = (): ReceiptDraft => ({
  recoveryDate: '',
  receiverName: '',
  unitPrice: '',
  remark: '',
  qty: {},
});

export function checkReceipt({ qty, receiverId, unitPrice }: ReceiptDraft, order?: OutsourceOrderDetail) {
  const lines = order?.skuItems ?? [];
  const cells = new Set(lines.map(keyOf));
  // Pieces that belong to no line of the order would be lost without a word.
  const isLost = Object.keys(qty).some(cell => !cells.has(cell));
  const wrongQty = isLost
    ? t('outsourceOrder.receive.skuNotFound')
    : !enteredLines(lines, qty).length && t('outsourceOrder.receive.qtyRequired');
  return {
    qty: wrongQty || undefined,
    receiverId: receiverId ? undefined : '请选择接收人',
    unitPrice: isNoAmount(unitPrice) ? t('outsourceOrder.create.unitPriceInvalid') : undefined,
  };
}

export const receiptBody = (
  draft: ReceiptDraft,
  { ver = 0, skuItems = [] }: OutsourceOrderDetail,
): OutsourceReceipt => ({
  ver,
  recoveryDate: draft.recoveryDate,
  receiverId: draft.receiverId,
  unitPrice: parseNumber(draft.unitPrice),
  ...textsOf(draft, undefined, 'remark'),
  skuItems: enteredLines(skuItems, draft.qty).map(({ id, entered }) => ({
    outsourceOrderSkuId: id,
    receivedQty: entered,
  })),
});
