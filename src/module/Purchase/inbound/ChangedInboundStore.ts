import { PurchaseInboundApi, type PurchaseInboundVO } from '@/api/PurchaseInboundApi';
import { PurchaseOrderApi, type PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { Editor } from '@/components/editor/Editor';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import {
  changedInboundOf,
  checkChangedInbound,
  draftOfInbound,
  emptyInbound,
  type InboundDraft,
  inboundFacts,
} from './inboundDraft';

@injectable()
export class ChangedInboundStore {
  readonly editor = new Editor<InboundDraft, PurchaseInboundVO, PurchaseInboundVO>({
    start: emptyInbound,
    read: id => this.api.getById(id),
    draftOf: draftOfInbound,
    facts: inboundFacts,
    check: checkChangedInbound,
    refused: '校验失败',
    send: async (draft, saved) => {
      const inbound = saved as PurchaseInboundVO;
      return this.api.update(inbound.id, changedInboundOf(draft, inbound, await this.orderOf(inbound)));
    },
  });
  /** Tells whether the goods went to a factory. */
  readonly order = new LoadedRecord<PurchaseOrderVO>(id => this.orders.getById(id));

  constructor(
    private readonly api: PurchaseInboundApi,
    private readonly orders: PurchaseOrderApi,
  ) {}

  save(navigation: Navigation) {
    return this.editor.save({
      busy: t('common.submitting'),
      success: t('common.saveSuccess'),
      seconds: 1.5,
      failed: t('common.saveFailed'),
      leave: { navigation },
    });
  }

  /** Without its order the inbound would forget the factory, so nothing is saved before it has come. */
  private orderOf({ purchaseOrderId }: PurchaseInboundVO) {
    return this.order.value ?? (purchaseOrderId ? this.orders.getById(purchaseOrderId) : undefined);
  }
}
