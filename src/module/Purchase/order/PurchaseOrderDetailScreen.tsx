import { observer } from 'mobx-react-lite';
import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { materialTypeText } from '@/components/material/materialKind';
import { RecordPage } from '@/components/record/RecordPage';
import { qtyOf } from '@/components/values/quantity';
import { PurchaseOrderDetailScreenStore } from './PurchaseOrderDetailScreenStore';
import { PurchaseOrderHead } from './PurchaseOrderHead';
import { PurchaseOrderItemsCard } from './PurchaseOrderItemsCard';
import { PurchaseOrderProgressCard } from './PurchaseOrderProgressCard';

const PurchaseOrderDetail = observer(() => {
  const store = useLocalStore<PurchaseOrderDetailScreenStore>();
  const { id } = useParams<'PurchaseOrderDetail'>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const { value } = store.order;
  const type = materialTypeText(value?.materialType);
  const canEdit = value?.status === 'DRAFT' && qtyOf(value.receivedQty) === 0;
  return (
    <RecordPage
      title={type ? `${type}采购单详情` : t('purchaseOrder.detail.title')}
      rightItem={canEdit && t('common.edit')}
      onRightItemClick={() => navigate('PurchaseOrderEditor', { id })}
      record={store.order}
      id={id}
      footer={order => ['DRAFT', 'RECEIVING'].includes(order.status) && <Actions order={order} />}
    >
      {order => (
        <>
          <PurchaseOrderHead order={order} />
          <PurchaseOrderProgressCard order={order} />
          <PurchaseOrderItemsCard order={order} />
        </>
      )}
    </RecordPage>
  );
});

export const PurchaseOrderDetailScreen = withLocalStore(PurchaseOrderDetail, PurchaseOrderDetailScreenStore);

const Actions = observer(({ order }: { order: PurchaseOrderVO }) => {
  const store = useLocalStore<PurchaseOrderDetailScreenStore>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const { isBusy } = store.submit;
  return (
    <ActionBar>
      <Button
        kind="dangerOutline"
        label={t('common.void')}
        disabled={isBusy}
        onPress={() => store.voidOrder(order)}
      />
      <Button
        label="确认入库"
        disabled={isBusy}
        onPress={() => navigate('PurchaseInboundEditor', { fromOrderId: order.id })}
      />
    </ActionBar>
  );
});
