import { PurchaseOrderApi, type PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';

@injectable()
export class PurchaseOrderDetailScreenStore {
  readonly order = new LoadedRecord<PurchaseOrderVO>(id => this.api.getById(id), {
    missingId: t('common.noData'),
  });
  readonly submit = new Submit();

  constructor(private readonly api: PurchaseOrderApi) {}

  voidOrder({ id, purchaseOrderCode }: PurchaseOrderVO) {
    return this.submit.run(() => this.api.voidOrder(id), {
      ask: { title: t('common.void'), message: `确定作废 ${purchaseOrderCode}？`, isDangerous: true },
      success: '已作废',
      seconds: 1.5,
      failed: t('common.requestFailed'),
      isDone: async () => (await this.api.getById(id)).status === 'VOIDED',
      onSuccess: () => this.order.change({ status: 'VOIDED', statusLabel: undefined }),
    });
  }
}
