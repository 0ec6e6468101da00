import { observer } from 'mobx-react-lite';
import { OrderStatus, StocktakingApi, type StocktakingOrderDetailVO } from '@/api/StocktakingApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { t } from '@/app/i18n/i18n';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { LabelValue } from '@/components/basic/LabelValue';
import { formatDateOnly, formatDateTime } from '@/components/date/format';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';
import { RecordPage } from '@/components/record/RecordPage';
import { DocumentHead } from '../DocumentHead';
import { differenceColor, differenceText } from '../difference';
import { PlanLink } from '../PlanLink';
import { CountedItems } from './CountedItems';

@injectable()
class StocktakingOrderDetailStore {
  readonly order = new LoadedRecord(id => this.api.getOrderDetail(id));
  readonly submit = new Submit();

  constructor(private readonly api: StocktakingApi) {}

  voidOrder({ id, ver }: StocktakingOrderDetailVO) {
    return this.submit.run(() => this.api.voidOrder(id, ver), {
      ask: {
        title: t('stocktaking.order.confirm.voidTitle'),
        message: t('stocktaking.order.confirm.voidMessage'),
        isDangerous: true,
      },
      busy: t('common.processing'),
      success: t('common.saveSuccess'),
      failed: t('common.failed'),
      failure: 'toast',
      isDone: async () => (await this.api.getOrderDetail(id)).status === OrderStatus.VOIDED,
      onSuccess: () => this.order.change({ status: OrderStatus.VOIDED }),
    });
  }
}

const StocktakingOrderDetail = observer(() => {
  const { order: record } = useLocalStore<StocktakingOrderDetailStore>();
  const { id } = useParams<'StocktakingOrderDetail'>();
  const { colors } = useTheme();
  const { t } = useI18n();
  return (
    <RecordPage
      title={t('stocktaking.order.detail.title')}
      record={record}
      id={id}
      footer={order => order.status === OrderStatus.PENDING && <Actions order={order} />}
    >
      {order => (
        <>
          <DocumentHead kind="order" document={order}>
            <PlanLink planId={order.planId} planCode={order.planCode} />
            <LabelValue label={t('stocktaking.order.field.batchNo')} value={`#${order.batchNo ?? '-'}`} />
            <LabelValue label={t('stocktaking.order.field.warehouseName')} value={order.warehouseName} />
            <LabelValue label={t('stocktaking.order.field.bizDate')} value={formatDateOnly(order.bizDate)} />
            <LabelValue label={t('stocktaking.order.field.totalQty')} value={order.totalQty} />
            <LabelValue
              label={t('stocktaking.order.field.totalDiffQty')}
              value={differenceText(order.totalDiffQty)}
              color={differenceColor(order.totalDiffQty, colors)}
            />
            <LabelValue label={t('stocktaking.order.field.remark')} value={order.remark} />
            <LabelValue
              label={t('stocktaking.common.createdDate')}
              value={formatDateTime(order.createdDate)}
            />
          </DocumentHead>
          <CountedItems items={order.items ?? []} />
        </>
      )}
    </RecordPage>
  );
});

export const StocktakingOrderDetailScreen = withLocalStore(
  StocktakingOrderDetail,
  StocktakingOrderDetailStore,
);

const Actions = observer(({ order }: { order: StocktakingOrderDetailVO }) => {
  const store = useLocalStore<StocktakingOrderDetailStore>();
  const { replace } = useNavigation();
  const { t } = useI18n();
  const { isBusy } = store.submit;
  return (
    <ActionBar>
      <Button
        kind="dangerOutline"
        label={t('stocktaking.order.action.void')}
        disabled={isBusy}
        onPress={() => store.voidOrder(order)}
      />
      <Button
        label={t('stocktaking.order.action.edit')}
        disabled={isBusy}
        onPress={() => replace('StocktakingOrderEdit', { mode: 'edit', orderId: order.id })}
      />
    </ActionBar>
  );
});
