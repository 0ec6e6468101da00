import { when } from 'mobx';
import { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrder } from '@/api/OutsourceOrder';
import { t } from '@/app/i18n/i18n';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { askForValue } from '@/components/form/askForValue';
import { PagedList } from '@/components/list/PagedList';
import { outsourceOrderFilter } from './outsourceOrderFilter';

@injectable()
export class OutsourceOrderListScreenStore {
  readonly filter: ReturnType<typeof outsourceOrderFilter>;
  readonly list = new PagedList<OutsourceOrder>(page => {
    const { factoryName: _, ...filter } = this.filter.read();
    return this.api.listOutsourceOrders({ ...page, ...filter });
  });

  constructor(
    private readonly api: OutsourceApi,
    { params }: Opened<ParamsOf<'OutsourceOrderList'>>,
  ) {
    this.filter = outsourceOrderFilter(params, () => this.list.reload());
  }

  voidOrder(order: OutsourceOrder) {
    askForValue({
      title: t('outsourceOrder.detail.cancelConfirmTitle'),
      message: t('outsourceOrder.detail.cancelReasonDesc'),
      placeholder: t('outsourceOrder.detail.cancelReasonPlaceholder'),
      kind: 'lines',
      maxLength: 200,
      required: t('outsourceOrder.detail.cancelReasonRequired'),
      isDangerous: true,
      send: reason => this.cancel(order, reason),
      // Voided, it has left most lists.
      isDone: async () => (await this.api.getOutsourceOrderDetail(order.id)).status === 'CANCELLED',
      success: t('outsourceOrder.detail.cancelSuccess'),
      seconds: 1.5,
      failed: t('outsourceOrder.detail.cancelFailed'),
    });
  }

  /** After a change of the user's own, or a refusal, the list is read again: that brings the version of today. */
  private async newestOf(order: OutsourceOrder) {
    await when(() => !this.list.loading.kind);
    return this.list.rows.find(({ id }) => id === order.id) ?? order;
  }

  private async cancel(order: OutsourceOrder, reason: string) {
    const newest = await this.newestOf(order);
    await this.api.cancelOutsourceOrder(newest.id, reason, newest.ver ?? 0);
    this.list.put({ ...newest, status: 'CANCELLED' });
  }
}
