import { makeObservable, runInAction } from 'mobx';
import type { InventoryStock } from '@/api/InventoryApi';
import { InventoryTransferApi, type InvTransferOutVO } from '@/api/InventoryTransferApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { Editor } from '@/components/editor/Editor';
import { confirm } from '@/components/message/confirm';
import {
  addItem,
  besideBill,
  checkTransfer,
  emptyTransfer,
  newTransferOf,
  type TransferDraft,
  type TransferEditItem,
  transferChangeOf,
  transferDraftOf,
} from './transferDraft';

@injectable()
export class InventoryTransferEditStore {
  readonly editor = new Editor<TransferDraft, InvTransferOutVO, InvTransferOutVO>({
    start: emptyTransfer,
    read: id => this.api.getTransferOutDetail(id),
    draftOf: transferDraftOf,
    recognize: besideBill,
    check: checkTransfer,
    send: (draft, saved) =>
      saved
        ? this.api.updateTransferOut(saved.id, transferChangeOf(draft, saved))
        : this.api.createTransferOut(newTransferOf(draft)),
    failed: '加载详情失败',
  });

  /** The line that was picked last: the user is led to its quantity. */
  called?: { key: string } = undefined;

  constructor(private readonly api: InventoryTransferApi) {
    makeObservable(this, { called: true });
  }

  /** Asks before lines are lost. */
  async mayClear() {
    if (!this.editor.draft.items.length) return true;
    return confirm({
      title: t('inventoryTransfer.edit.confirmClearItems.title'),
      message: t('inventoryTransfer.edit.confirmClearItems.message'),
    });
  }

  async setMaterialType(materialType: TransferDraft['materialType']) {
    if (materialType === this.editor.draft.materialType || !(await this.mayClear())) return;
    this.editor.set({ materialType, fromWarehouse: undefined, toWarehouse: undefined, items: [] });
  }

  /** What lies in one warehouse cannot be sent from another. */
  setFromWarehouse(fromWarehouse: NonNullable<TransferDraft['fromWarehouse']>) {
    const { toWarehouse } = this.editor.draft;
    this.editor.set({
      fromWarehouse,
      items: [],
      ...(toWarehouse?.id === fromWarehouse.id && { toWarehouse: undefined }),
    });
  }

  async clearItems() {
    if (await this.mayClear()) this.editor.set({ items: [] });
  }

  addItem(stock: InventoryStock) {
    runInAction(() => {
      const item = addItem(this.editor.draft.items, stock);
      this.called = item && { key: item.key };
    });
  }

  readonly changeItem = (item: TransferEditItem, change: Partial<TransferEditItem>) =>
    runInAction(() => Object.assign(item, change));

  removeItem(key: string) {
    this.editor.set({ items: this.editor.draft.items.filter(item => item.key !== key) });
  }

  save(navigation: Navigation) {
    const isNew = !this.editor.saved;
    return this.editor.save({
      // The list may be searched for something else, and not show it.
      success: isNew ? t('common.createSuccess') : undefined,
      lookAt: isNew ? ['InventoryTransferListScreen'] : undefined,
      leave: {
        navigation,
        to: () => navigation.returnTo('InventoryTransferListScreen', { refreshTab: 'out' }),
      },
    });
  }
}
