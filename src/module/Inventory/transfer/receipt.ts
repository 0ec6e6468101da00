import {
  type InvTransferDetailVO,
  InvTransferOutStatus,
  type InvTransferOutVO,
  type TransferReceipt,
} from '@/api/InventoryTransferApi';
import { t } from '@/app/i18n/i18n';
import { today } from '@/components/date/day';
import type { OpenLine } from '@/components/editor/openLines';
import { lineName } from '@/components/material/materialKind';
import { skuOf, withKeys } from '@/components/material/materialRow';
import { groupBy } from '@/components/values/groupBy';
import { nameOrId } from '@/components/values/nameOrId';
import { sumQty } from '@/components/values/quantity';
import { statusLabel } from './transferStatus';

type Person = { id: number; name: string };

type LineEntry = { key: string; remark: string };

export type ReceiptDraft = {
  /** Empty until the user picks one. */
  day: string;
  receiver?: Person;
  remark: string;
  /** Remarks on the lines. */
  lines: LineEntry[];
};

export const emptyReceipt = (): ReceiptDraft => ({ day: '', remark: '', lines: [] });

const linesOf = (details: InvTransferOutVO['details'] | readonly InvTransferDetailVO[]) =>
  withKeys(details ?? [], skuOf);

export function receiptDraftOf({ details }: InvTransferOutVO): ReceiptDraft {
  const lines = linesOf(details).map(({ key, remark }) => ({ key, remark: remark ?? '' }));
  return { ...emptyReceipt(), lines };
}

/** What was entered into each line of the bill. */
export function entriesOf({ lines }: ReceiptDraft, details: readonly InvTransferDetailVO[]) {
  const entries = new Map(lines.map(entry => [entry.key, entry]));
  return new Map(linesOf(details).map(({ key }, at) => [details[at], entries.get(key)]));
}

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
  return receiver ?? (receivedBy ? { id: receivedBy, name: nameOrId(receivedByName, receivedBy) } : signedIn);
}

export const canReceive = ({ status, details }: InvTransferOutVO) =>
  !!details?.length && status !== InvTransferOutStatus.RECEIVED && status !== InvTransferOutStatus.VOIDED;

/** A bill is received as a whole, and once. Its own line tells that from a colour that the sender has taken out. */
export function openGoods({ code, status, details }: InvTransferOutVO): OpenLine[] {
  const isReceived = status === InvTransferOutStatus.RECEIVED;
  const name = [code, t(statusLabel('out', InvTransferOutStatus.PENDING))].filter(Boolean).join(' ');
  const goods = groupBy(details ?? [], skuOf).map(([key, lines]) => {
    const qty = sumQty(lines, ({ quantity }) => quantity);
    return { key, name: lineName(lines[0]), open: isReceived ? 0 : qty, entered: qty };
  });
  return [{ key: 'bill', name, open: Number(!isReceived), entered: 1 }, ...goods];
}

/** null for blanks only; anything else goes as it was typed. */
const textOf = (text = '') => (text.trim() ? text : null);

/** Everything that was sent is received. */
export function receiptOf(draft: ReceiptDraft, bill: InvTransferOutVO, signedIn?: Person): TransferReceipt {
  const details = bill.details ?? [];
  const entries = entriesOf(draft, details);
  return {
    transferOutId: bill.id,
    transferOutVer: bill.ver ?? null,
    billTime: receiptDay(draft, bill),
    receivedBy: receiverOf(draft, bill, signedIn)?.id ?? null,
    remark: textOf(draft.remark),
    details: details.map(line => ({
      transferOutDetailId: line.id,
      materialSkuId: line.materialSkuId,
      quantity: line.quantity ?? null,
      remark: textOf(entries.get(line)?.remark),
    })),
  };
}
