import { PurchaseInboundApi, type PurchaseInboundVO } from '@/api/PurchaseInboundApi';
import { PurchaseOrderApi, type PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';

@injectable()
export class PurchaseInboundDetailScreenStore {
  readonly inbound = new LoadedRecord<PurchaseInboundVO>(id => this.api.getById(id), {
    missingId: t('common.noData'),
    onLoad: ({ purchaseOrderId }) => purchaseOrderId && this.order.reloadQuietly(),
  });
  /** Tells whether the goods went to a factory. */
  readonly order = new LoadedRecord<PurchaseOrderVO>(() =>
    this.orders.getById(this.inbound.value?.purchaseOrderId ?? 0),
  );
  readonly submit = new Submit();

  constructor(
    private readonly api: PurchaseInboundApi,
    private readonly orders: PurchaseOrderApi,
  ) {}

  voidInbound({ id, inboundCode }: PurchaseInboundVO) {
    return this.submit.run(() => this.api.voidInbound(id), {
      ask: { title: t('common.void'), message: `确定作废 ${inboundCode}？`, isDangerous: true },
      success: '已作废',
      seconds: 1.5,
      failed: t('common.requestFailed'),
      isDone: async () => (await this.api.getById(id)).status === 'VOIDED',
      onSuccess: () => this.inbound.change({ status: 'VOIDED', statusLabel: undefined }),
    });
  }
}
