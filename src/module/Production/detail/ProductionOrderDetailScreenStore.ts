import type { ProductionOrderDetail, ProductionOrderStatus } from '@/api/ProductionOrder';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';
import { Incomplete } from '@/components/load/whatCame';
import type { Question } from '@/components/message/confirm';
import { alert } from '@/platform/alert';
import { Assignment } from './Assignment';
import { OrderRecords } from './OrderRecords';
import { withSteps } from './withSteps';

@injectable()
export class ProductionOrderDetailScreenStore {
  readonly order = new LoadedRecord<ProductionOrderDetail>(id => this.fetchOrder(id), {
    missingId: t('productionOrder.detail.missingId'),
    onLoad: ({ id }) => this.records.load(id),
  });
  readonly submit = new Submit();
  readonly assignment: Assignment;

  constructor(
    private readonly api: ProductionOrderApi,
    readonly records: OrderRecords,
  ) {
    this.assignment = new Assignment(api, this.order);
  }

  voidOrder(id: number) {
    const title = t('productionOrder.detail.cancelConfirmTitle');
    const message = t('productionOrder.detail.cancelConfirmDesc');
    const send = () => this.api.cancelProductionOrder(id);
    return this.end(id, 'CANCELLED', { title, message, isDangerous: true }, send);
  }

  completeOrder(id: number) {
    const title = t('productionOrder.detail.completeConfirmTitle');
    const message = t('productionOrder.detail.completeConfirmDesc');
    return this.end(id, 'COMPLETED', { title, message }, () => this.api.completeProductionOrder(id));
  }

  private end(id: number, status: ProductionOrderStatus, question: Question, send: () => Promise<unknown>) {
    return this.submit.run(send, {
      ask: { ...question, confirm: t('productionOrder.common.confirm') },
      failure: 'message',
      isDone: async () => (await this.api.getProductionOrderDetail(id)).status === status,
      onSuccess: () => {
        alert(t('productionOrder.detail.operationSuccess'));
        this.order.change({ status });
      },
    });
  }

  private async fetchOrder(id: number): Promise<ProductionOrderDetail> {
    const listed = this.api.listProductionOrders({ id, pageNo: 1, pageSize: 1 });
    // It counts once the order itself has come.
    listed.catch(() => {});
    const order = await this.api.getProductionOrderDetail(id);
    if (!order) return order;
    try {
      return withSteps(order, (await listed).rows);
    } catch (error) {
      // The steps that are shown stay.
      const shown = this.order.value;
      throw new Incomplete(withSteps(order, shown ? [shown] : []), error);
    }
  }
}
