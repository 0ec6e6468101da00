import { toJS } from 'mobx';
import { PurchaseInboundApi, type PurchaseInboundVO } from '@/api/PurchaseInboundApi';
import { PurchaseOrderApi, type PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { Editor } from '@/components/editor/Editor';
import { Loading } from '@/components/load/Loading';
import {
  checkNewInbound,
  emptyInbound,
  type InboundDraft,
  inboundOfOrder,
  kindOf,
  newInboundOf,
} from './inboundDraft';

@injectable()
export class NewInboundStore {
  /** Its record is the order that is received: what has come in after all is no longer proposed. */
  readonly editor = new Editor<InboundDraft, PurchaseOrderVO, PurchaseInboundVO>({
    start: emptyInbound,
    read: (): Promise<PurchaseOrderVO> => this.orders.getById((this.editor.saved as PurchaseOrderVO).id),
    draftOf: inboundOfOrder,
    check: checkNewInbound,
    refused: '校验失败',
    send: (draft, order) => this.api.create(newInboundOf(draft, order as PurchaseOrderVO)),
  });

  private readonly picking = new Loading();

  constructor(
    private readonly api: PurchaseInboundApi,
    private readonly orders: PurchaseOrderApi,
  ) {}

  /** For the screen, while it is open: begins with this order, if it was opened for one. */
  open(orderId?: number) {
    return this.picking.open(() => orderId && this.take(orderId));
  }

  /** Fills the form from another order; the list that it was picked from knows too little of it. */
  take(orderId: number) {
    if (orderId === this.editor.saved?.id) return;
    return this.picking.run(
      'open',
      () => this.orders.getById(orderId),
      order => this.fill(order),
      () => {},
    );
  }

  save(navigation: Navigation) {
    return this.editor.save({
      busy: t('common.submitting'),
      success: t('common.saveSuccess'),
      seconds: 1.5,
      failed: t('common.saveFailed'),
      lookAt: ['PurchaseInboundList'],
      leave: { navigation },
    });
  }

  private fill(order: PurchaseOrderVO) {
    const { purchaseOrderId, items, ...entered } = toJS(this.editor.draft);
    this.editor.record.startFrom(order);
    this.editor.reset(order);
    // Fabric and accessories lie in different warehouses.
    const isSameKind = kindOf(items) === kindOf(this.editor.draft.items);
    this.editor.set({ ...entered, ...(!isSameKind && { warehouseId: undefined, warehouseName: '' }) });
  }
}
