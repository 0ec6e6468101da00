import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { EditorPage } from '@/components/editor/EditorPage';
import { FieldRow } from '@/components/form/FieldRow';
import { useShown } from '@/components/load/useShown';
import { ChangedInboundStore } from './ChangedInboundStore';
import { ConsignmentRows } from './ConsignmentRows';
import { DeliveryCards } from './DeliveryCards';

/** Corrects what was taken in. */
export const ChangedInbound = withLocalStore(
  observer(({ id }: { id: number }) => {
    const store = useLocalStore<ChangedInboundStore>();
    const navigation = useNavigation();
    const { t } = useI18n();
    const { editor } = store;
    const inbound = editor.saved;
    return (
      <EditorPage
        title={t('purchaseInbound.editor.title')}
        form={editor}
        id={id}
        rightItem={inbound && t('common.save')}
        onRightItemClick={() => store.save(navigation)}
      >
        <DeliveryCards form={editor} order={store.order.value}>
          <FieldRow label="入库单号" value={inbound?.inboundCode} />
          <FieldRow label="关联采购单" value={inbound?.orderCode} />
          <FieldRow label="供应商" value={inbound?.supplierName} />
          {!!inbound?.purchaseOrderId && <Consignment orderId={inbound.purchaseOrderId} />}
        </DeliveryCards>
      </EditorPage>
    );
  }),
  ChangedInboundStore,
);

const Consignment = observer(({ orderId }: { orderId: number }) => {
  const { order } = useLocalStore<ChangedInboundStore>();
  useShown(order, orderId);
  return order.value && <ConsignmentRows order={order.value} />;
});
