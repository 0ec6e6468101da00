import type { InvTransferOutVO, NewTransfer, TransferChange } from '@/api/InventoryTransferApi';
import type { MaterialNumber } from '@/api/records';
import { t } from '@/app/i18n/i18n';
import type { Errors } from '@/components/editor/Editor';
import { type MaterialNames, materialNumber, materialTypeOf } from '@/components/material/materialKind';
import { movedUp, skuOf, withKeys } from '@/components/material/materialRow';
import { nameOrId } from '@/components/values/nameOrId';
import { clean } from '@/components/values/number';
import { qtyOf } from '@/components/values/quantity';

type Warehouse = { id: number; name: string };

/** A bill may leave out an id of a material. */
type Material = MaterialNames & { materialSkuId?: number | null; materialId?: number | null };

export type TransferEditItem = Material & { key: string; quantity: number; remark: string };

export type TransferDraft = {
  materialType?: MaterialNumber;
  fromWarehouse?: Warehouse;
  toWarehouse?: Warehouse;
  /** A day, or what the bill has: on some with a time. */
  billTime: string;
  remark: string;
  items: TransferEditItem[];
};

/** The ids of a bill's lines may be others when it is read again: they are known by their material and their place. */
const keyed = (items: readonly Omit<TransferEditItem, 'key'>[]): TransferEditItem[] => withKeys(items, skuOf);

/** A material that was picked: one more of it. Gives its line, unless it could not be sent. */
export function addItem(items: TransferEditItem[], material: Material) {
  if (!material.materialSkuId || !material.materialId) return;
  const held = items.find(item => skuOf(item) === skuOf(material));
  if (held) held.quantity = clean(held.quantity + 1);
  else items.push(...keyed([{ ...material, quantity: 1, remark: '' }]));
  return held ?? items.at(-1);
}

export const emptyTransfer = (): TransferDraft => ({ billTime: '', remark: '', items: [] });

const warehouseOf = (id?: number | null, name?: string | null) =>
  id ? { id, name: nameOrId(name, id) } : undefined;

/** The form as a bill fills it. */
export function transferDraftOf(bill: InvTransferOutVO): TransferDraft {
  const type = materialTypeOf(bill.materialType);
  return {
    materialType: type && materialNumber(type),
    fromWarehouse: warehouseOf(bill.fromWarehouseId, bill.fromWarehouseName),
    toWarehouse: warehouseOf(bill.toWarehouseId, bill.toWarehouseName),
    billTime: bill.billTime ?? '',
    remark: bill.remark ?? '',
    // None may be missing: the server takes what is sent for all there are.
    items: keyed(
      (bill.details ?? []).map(line => ({
        ...line,
        quantity: qtyOf(line.quantity),
        remark: line.remark ?? '',
      })),
    ),
  };
}

/**
 * The form beside its bill, as that has been read again. What a line is about follows the bill, which tells it otherwise
 * than the stock that it was picked from.
 */
export function besideBill(draft: TransferDraft, bill: InvTransferOutVO): TransferDraft {
  const saved = transferDraftOf(bill).items;
  const items = movedUp(draft.items, saved).map(item => {
    const { key, quantity, remark } = item;
    return { ...(saved.find(line => line.key === key) ?? item), quantity, remark };
  });
  return { ...draft, items };
}

export function checkTransfer(
  { materialType, fromWarehouse, toWarehouse, items }: TransferDraft,
  saved?: InvTransferOutVO,
) {
  const errors: Errors<TransferDraft> = {};
  // Nobody can fill in what cannot change.
  if (!materialType && !saved)
    errors.materialType = t('inventoryTransfer.edit.validation.materialTypeRequired');
  if (!fromWarehouse && !saved)
    errors.fromWarehouse = t('inventoryTransfer.edit.validation.fromWarehouseRequired');
  if (!toWarehouse) errors.toWarehouse = t('inventoryTransfer.edit.validation.toWarehouseRequired');
  else if (toWarehouse.id === fromWarehouse?.id)
    errors.toWarehouse = t('inventoryTransfer.edit.validation.sameWarehouse');
  if (!items.length) errors.items = t('inventoryTransfer.edit.validation.itemsRequired');
  else if (!items.every(({ quantity }) => quantity > 0))
    errors.items = t('inventoryTransfer.edit.validation.quantityInvalid');
  return errors;
}

/** null where there is no text; one that the user has emptied is sent as it is. */
const textOf = (text: string, saved?: string | null) => text || (saved ? '' : null);

/** A checked form as it is sent. What it has no fields for goes back as it came. */
function formOf(draft: TransferDraft, saved?: InvTransferOutVO) {
  const before = saved && transferDraftOf(saved).items;
  return {
    billTime: draft.billTime || null,
    transferPerson: saved?.transferPerson ?? null,
    receivedBy: saved?.receivedBy ?? null,
    remark: textOf(draft.remark, saved?.remark),
    items: draft.items.map(({ key, materialSkuId, materialId, quantity, remark }) => ({
      materialSkuId,
      materialId,
      quantity,
      remark: textOf(remark, before?.find(item => item.key === key)?.remark),
    })),
  };
}

export const newTransferOf = (draft: TransferDraft): NewTransfer => ({
  fromWarehouseId: draft.fromWarehouse?.id as number,
  toWarehouseId: draft.toWarehouse?.id as number,
  materialType: draft.materialType as MaterialNumber,
  ...formOf(draft),
});

/** Where the goods come from, and of which kind they are, cannot change. */
export const transferChangeOf = (draft: TransferDraft, saved: InvTransferOutVO): TransferChange => ({
  ver: saved.ver ?? null,
  toWarehouseId: draft.toWarehouse?.id as number,
  ...formOf(draft, saved),
});
