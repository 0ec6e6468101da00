import { toJS } from 'mobx';
import { PurchaseInboundApi, type PurchaseInboundVO } from '@/api/PurchaseInboundApi';
import { PurchaseOrderApi, type PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { t } from '@/app/i18n/i18n';
import type { Navigation } from '@/app/navigation/useNavigation';
import { injectable } from '@/app/storeContainer';
import { Editor } from '@/components/editor/Editor';
import { readFirst } from '@/components/load/readFirst';
import { openRows, rowsOfNewBill } from '@/components/material/materialRow';
import {
  checkNewInbound,
  emptyInbound,
  type InboundDraft,
  inboundFacts,
  inboundOfOrder,
  kindOf,
  newInboundOf,
} from './inboundDraft';

@injectable()
export class NewInboundStore {
  /** Its record is the order that is received. */
  readonly editor: Editor<InboundDraft, PurchaseOrderVO, PurchaseInboundVO> = new Editor({
    start: emptyInbound,
    read: (openedFor: number) => this.orders.getById(this.editor.saved?.id ?? openedFor),
    draftOf: inboundOfOrder,
    openLines: ({ items }, order) => openRows(rowsOfNewBill(items), inboundOfOrder(order).items),
    facts: inboundFacts,
    check: checkNewInbound,
    refused: '校验失败',
    send: (draft, order) => this.api.create(newInboundOf(draft, order as PurchaseOrderVO)),
  });

  constructor(
    private readonly api: PurchaseInboundApi,
    private readonly orders: PurchaseOrderApi,
  ) {}

  /** Goes on with another order; the list that it was picked from knows too little of it. */
  take(orderId: number) {
    if (orderId === this.editor.saved?.id) return;
    return readFirst(
      () => this.orders.getById(orderId),
      order => {
        const { purchaseOrderId, items, ...entered } = toJS(this.editor.draft);
        // Fabric and accessories lie in different warehouses.
        const isSameKind = kindOf(items, this.editor.saved) === kindOf(inboundOfOrder(order).items, order);
        const noWarehouse = { warehouseId: undefined, warehouseName: '' };
        this.editor.goOnWith(order, { ...entered, ...(!isSameKind && noWarehouse) });
      },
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
}
