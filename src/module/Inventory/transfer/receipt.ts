import {
  InvTransferOutStatus,
  type InvTransferOutVO,
  type TransferReceipt,
} from '@/api/InventoryTransferApi';
import { today } from '@/components/date/day';
import type { OpenLine } from '@/components/editor/openLines';
import { sumQty } from '@/components/values/quantity';

type Person = { id: number; name: string };

export type ReceiptDraft = {
  /** Empty until the user picks one. */
  day: string;
  receiver?: Person;
  remark: string;
  /** Remarks on the lines, by their ids. */
  lines: { key: string; remark: string }[];
};

export const emptyReceipt = (): ReceiptDraft => ({ day: '', remark: '', lines: [] });

export const receiptDraftOf = ({ details }: InvTransferOutVO): ReceiptDraft => ({
  ...emptyReceipt(),
  lines: (details ?? []).map(({ id, remark }) => ({ key: String(id), remark: remark ?? '' })),
});

/** The day of a bill, which some have with a time. */
export const billDay = ({ billTime }: InvTransferOutVO) => (billTime ?? '').slice(0, 10);

/** Today unless another day was picked, and no day before the goods were sent. */
export function receiptDay({ day }: ReceiptDraft, bill: InvTransferOutVO) {
  const sent = billDay(bill);
  if (!day && today() < sent) return sent;
  return day || today();
}

/** Whoever was picked, else the one whom the bill names, else the one who is signed in. */
export function receiverOf({ receiver }: ReceiptDraft, bill: InvTransferOutVO, signedIn?: Person) {
  const { receivedBy, receivedByName } = bill;
  return receiver ?? (receivedBy ? { id: receivedBy, name: receivedByName || `#${receivedBy}` } : signedIn);
}

/** A bill is received as a whole, and once. */
export function openGoods({ code, status, details }: InvTransferOutVO): OpenLine[] {
  const sent = sumQty(details ?? [], ({ quantity }) => quantity);
  const open = status === InvTransferOutStatus.RECEIVED ? 0 : sent;
  return [{ key: 'bill', name: code ?? '', open, entered: sent }];
}

/** null for blanks only; anything else goes as it was typed. */
const textOf = (text = '') => (text.trim() ? text : null);

/** Everything that was sent is received. */
export function receiptOf(draft: ReceiptDraft, bill: InvTransferOutVO, signedIn?: Person): TransferReceipt {
  return {
    transferOutId: bill.id,
    transferOutVer: bill.ver ?? null,
    billTime: receiptDay(draft, bill),
    receivedBy: receiverOf(draft, bill, signedIn)?.id ?? null,
    remark: textOf(draft.remark),
    details: (bill.details ?? []).flatMap(({ id, materialSkuId, quantity }) =>
      materialSkuId
        ? {
            transferOutDetailId: id,
            materialSkuId,
            quantity: quantity ?? null,
            remark: textOf(draft.lines.find(({ key }) => key === String(id))?.remark),
          }
        : [],
    ),
  };
}
