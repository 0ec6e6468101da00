import type { ProductionOrderDetail, ProductionOrderStatus } from '@/api/ProductionOrder';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { tellDifferences } from '@/components/editor/openLines';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';
import { Incomplete } from '@/components/load/whatCame';
import type { Question } from '@/components/message/confirm';
import { alert } from '@/platform/alert';
import { getProductionOrderStatusText } from '../productionOrderStatus';
import { Assignment } from './Assignment';
import { OrderRecords } from './OrderRecords';
import { withSteps } from './withSteps';

/** How far an order has come, which decides whether it may end. */
const progressOf = ({ status, inboundQty }: ProductionOrderDetail) => ({
  [t('terms.status')]: getProductionOrderStatusText(status),
  [t('productionInbound.statusNormal')]: String(inboundQty ?? 0),
});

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

  voidOrder(order: ProductionOrderDetail) {
    const title = t('productionOrder.detail.cancelConfirmTitle');
    const message = t('productionOrder.detail.cancelConfirmDesc');
    const send = () => this.api.cancelProductionOrder(order.id);
    return this.end(order, 'CANCELLED', { title, message, isDangerous: true }, send);
  }

  completeOrder(order: ProductionOrderDetail) {
    const title = t('productionOrder.detail.completeConfirmTitle');
    const message = t('productionOrder.detail.completeConfirmDesc');
    const send = () => this.api.completeProductionOrder(order.id);
    return this.end(order, 'COMPLETED', { title, message }, send);
  }

  private end(
    order: ProductionOrderDetail,
    status: ProductionOrderStatus,
    question: Question,
    send: () => Promise<unknown>,
  ) {
    const read = () => this.api.getProductionOrderDetail(order.id);
    return this.submit.run(send, {
      ask: { ...question, confirm: t('productionOrder.common.confirm') },
      failure: 'message',
      prepare: async () => {
        const now = await read();
        return now.status === status || !tellDifferences(order, now, progressOf);
      },
      isDone: async () => (await read()).status === status,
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
