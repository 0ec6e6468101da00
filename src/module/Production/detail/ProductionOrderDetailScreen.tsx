import { observer } from 'mobx-react-lite';
import type { ProductionOrderDetail as Order, ProductionOrder } from '@/api/ProductionOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { Facts, LabelValue } from '@/components/basic/LabelValue';
import { RecordPage } from '@/components/record/RecordPage';
import { isProductionOrderFinalStatus } from '../productionOrderStatus';
import { SkuMatrix } from '../progress/SkuMatrix';
import { getSkuMatrixMeta } from '../progress/skuGrid';
import { AssignCard } from './AssignCard';
import { OrderSummaryCard } from './OrderSummaryCard';
import { OrderTabsSection } from './OrderTabsSection';
import { ProcessPlanSection } from './ProcessPlanSection';
import { ProductionOrderDetailScreenStore } from './ProductionOrderDetailScreenStore';

const ProductionOrderDetail = observer(() => {
  const store = useLocalStore<ProductionOrderDetailScreenStore>();
  const { id } = useParams<'ProductionOrderDetail'>();
  const { t } = useI18n();
  return (
    <RecordPage
      title={t('productionOrder.detail.title')}
      record={store.order}
      id={id}
      footer={order => !isProductionOrderFinalStatus(order.status) && <Actions order={order} />}
    >
      {order => (
        <>
          <OrderSummaryCard order={order} />
          <InfoCard order={order} />
          <AssignCard order={order} assignment={store.assignment} />
          <SkuCard order={order} />
          <ProcessPlanSection order={order} />
          <OrderTabsSection order={order} records={store.records} />
        </>
      )}
    </RecordPage>
  );
});

export const ProductionOrderDetailScreen = withLocalStore(
  ProductionOrderDetail,
  ProductionOrderDetailScreenStore,
);

function InfoCard({ order }: { order: ProductionOrder }) {
  const { t } = useI18n();
  return (
    <Card title={t('productionOrder.detail.basicInfo')}>
      <Facts>
        <LabelValue label={t('productionOrder.detail.fields.factoryName')} value={order.factoryName} />
        <LabelValue
          label={t('productionOrder.detail.fields.customerName')}
          value={order.customerName ?? '—'}
        />
        <LabelValue label={t('terms.planDeliveryDate')} value={order.planDeliveryDate} />
        <LabelValue label={t('terms.orderDate')} value={order.orderDate} />
        <LabelValue label={t('terms.remark')} value={order.remark} />
      </Facts>
    </Card>
  );
}

function SkuCard({ order: { skus = [] } }: { order: Order }) {
  const { t } = useI18n();
  return (
    <Card title={t('productionOrder.detail.skus')} titleExtra={getSkuMatrixMeta(skus, t)}>
      {skus.length ? (
        <SkuMatrix skus={skus} totalLabel={t('skuQtyGrid.totalLabel')} colorLabel={t('terms.color')} />
      ) : (
        <EmptyView title={t('productionOrder.detail.noSkus')} />
      )}
    </Card>
  );
}

const Actions = observer(({ order }: { order: ProductionOrder }) => {
  const store = useLocalStore<ProductionOrderDetailScreenStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const { id, orderCode, styleCode, styleName } = order;
  const { isBusy } = store.submit;
  // Whoever comes back from an inbound of his own would be told of it as a change.
  const isReading = !!store.order.loading.kind;
  return (
    <ActionBar>
      <Button
        kind="dangerOutline"
        label={t('common.void')}
        disabled={isBusy}
        isBusy={isReading}
        onPress={() => store.voidOrder(order)}
      />
      <Button
        kind="secondary"
        label={t('productionInbound.action')}
        disabled={isBusy}
        onPress={() =>
          navigate('ProductionInboundCreate', {
            orderId: id,
            orderCode,
            styleName: `${styleCode ?? ''} ${styleName ?? ''}`.trim(),
          })
        }
      />
      <Button
        label={t('productionOrder.detail.completeOrder')}
        disabled={isBusy}
        isBusy={isReading}
        onPress={() => store.completeOrder(order)}
      />
    </ActionBar>
  );
});
