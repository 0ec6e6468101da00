import { PurchaseOrderApi, type PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import type { MaterialType } from '@/api/records';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { Editor } from '@/components/editor/Editor';
import type { MaterialGridPickerResult } from '@/components/material/MaterialGridPickerResult';
import {
  bodyOfOrder,
  checkOrder,
  draftOfOrder,
  type PurchaseOrderDraft,
  withPicked,
} from './purchaseOrderDraft';

@injectable()
export class PurchaseOrderEditorScreenStore {
  readonly editor = new Editor<PurchaseOrderDraft, PurchaseOrderVO, PurchaseOrderVO>({
    start: () => ({ planArrivalDate: '', remark: '', items: [] }),
    read: id => this.api.getById(id),
    draftOf: draftOfOrder,
    check: checkOrder,
    refused: '校验失败',
    send: (draft, saved) =>
      saved ? this.api.update(saved.id, bodyOfOrder(draft, saved)) : this.api.create(bodyOfOrder(draft)),
  });

  constructor(private readonly api: PurchaseOrderApi) {}

  take(picked: MaterialGridPickerResult) {
    this.editor.set({ items: withPicked(this.editor.draft.items, picked) });
  }

  save(materialType: MaterialType, navigation: Navigation) {
    return this.editor.save({
      busy: t('common.submitting'),
      success: t('common.saveSuccess'),
      seconds: 1.5,
      failed: t('common.saveFailed'),
      // Changing an order twice does no harm, making it twice does.
      lookAt: this.editor.saved ? undefined : ['PurchaseOrderList', { materialType }],
      leave: { navigation },
    });
  }
}
