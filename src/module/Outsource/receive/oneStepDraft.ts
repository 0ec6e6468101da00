import type { OutsourceDefaultQty, OutsourceReceiptWithOrder } from '@/api/OutsourceOrder';
import { t } from '@/app/i18n/i18n';
import { textsOf } from '@/components/editor/texts';
import { colorText, sizeText } from '@/components/grid/axis';
import { isNoAmount, parseNumber } from '@/components/values/number';
import { qtyOf } from '@/components/values/quantity';
import { enteredLines } from '../skuCells';
import type { ReceiptDraft } from './receiptDraft';

export type OneStepDraft = ReceiptDraft & { factoryId?: number; factoryName: string };

/** What of a colour and size the process still has to deliver. */
export const plannedQty = ({ remainingQty }: OutsourceDefaultQty) => Math.max(0, qtyOf(remainingQty));

export function checkOneStep(
  { factoryId, unitPrice, qty }: OneStepDraft,
  lines: readonly OutsourceDefaultQty[],
) {
  const entered = enteredLines(lines, qty);
  const tooMany = entered.find(line => line.entered > plannedQty(line));
  const wrongQty = tooMany
    ? t('outsourceOrder.oneStepReceive.receivedExceedPlanned', {
        color: colorText(tooMany),
        size: sizeText(tooMany),
      })
    : !entered.length && t('outsourceOrder.receive.qtyRequired');
  return {
    factoryId: factoryId ? undefined : t('outsourceOrder.oneStepReceive.factoryRequired'),
    unitPrice: isNoAmount(unitPrice) ? t('outsourceOrder.create.unitPriceInvalid') : undefined,
    qty: wrongQty || undefined,
  };
}

export const oneStepBody = (
  draft: OneStepDraft,
  lines: readonly OutsourceDefaultQty[],
): Omit<OutsourceReceiptWithOrder, 'productionOrderId' | 'processId'> => ({
  factoryId: draft.factoryId as number,
  receiverId: draft.receiverId,
  ...textsOf(draft, undefined, 'remark'),
  feiTicketMode: 'SIMPLE',
  items: enteredLines(lines, draft.qty).map(line => ({
    colorId: line.colorId,
    sizeId: line.sizeId,
    plannedQty: plannedQty(line),
    receivedQty: line.entered,
    unitPrice: parseNumber(draft.unitPrice) ?? 0,
  })),
});
