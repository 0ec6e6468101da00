import { InvTransferInStatus, InvTransferOutStatus } from '@/api/InventoryTransferApi';
import type { TextKey } from '@/app/i18n/i18n';
import type { Tone } from '@/components/basic/StatusTag';

/** What a warehouse sends, or what the other one has received. */
export type TransferKind = 'out' | 'in';

type Status = { value: number; label: TextKey; tone: Tone };

export const transferStatuses: Record<TransferKind, Status[]> = {
  out: [
    { value: InvTransferOutStatus.PENDING, label: 'inventoryTransfer.status.out.pending', tone: 'warning' },
    { value: InvTransferOutStatus.RECEIVED, label: 'inventoryTransfer.status.out.received', tone: 'success' },
    { value: InvTransferOutStatus.VOIDED, label: 'inventoryTransfer.status.out.voided', tone: 'neutral' },
  ],
  in: [
    { value: InvTransferInStatus.RECEIVED, label: 'inventoryTransfer.status.in.received', tone: 'success' },
    { value: InvTransferInStatus.VOIDED, label: 'inventoryTransfer.status.in.voided', tone: 'neutral' },
  ],
};

/** What the status of a bill is called. */
export const statusLabel = (kind: TransferKind, status?: number | null): TextKey =>
  transferStatuses[kind].find(({ value }) => value === status)?.label ?? 'inventoryTransfer.status.unknown';
