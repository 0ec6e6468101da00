import { observer } from 'mobx-react-lite';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { EditorPage } from '@/components/editor/EditorPage';
import { FieldRow } from '@/components/form/FieldRow';
import { ConsignmentRows } from './ConsignmentRows';
import { DeliveryCards } from './DeliveryCards';
import { NewInboundStore } from './NewInboundStore';
import { showPurchaseOrderPicker } from './showPurchaseOrderPicker';

/** Takes in what has arrived of an order; `orderId` names one to begin with. */
export const NewInbound = withLocalStore(
  observer(({ orderId }: { orderId?: number }) => {
    const store = useLocalStore<NewInboundStore>();
    const navigation = useNavigation();
    const { t } = useI18n();
    const { editor } = store;
    const order = editor.saved;
    return (
      <EditorPage
        title="新建采购入库"
        form={editor}
        id={orderId}
        rightItem={t('common.save')}
        onRightItemClick={() => store.save(navigation)}
      >
        <DeliveryCards form={editor} isNew order={order}>
          <FieldRow label="入库单号" value="系统自动生成" />
          <FieldRow
            label="关联采购单"
            required
            value={order?.purchaseOrderCode}
            placeholder={t('common.pleaseSelect')}
            errorText={editor.errors.purchaseOrderId}
            onPress={() => showPurchaseOrderPicker({ onSelect: ({ id }) => store.take(id) })}
          />
          <FieldRow label="供应商" value={order?.supplierName} />
          {order && <ConsignmentRows order={order} />}
        </DeliveryCards>
      </EditorPage>
    );
  }),
  NewInboundStore,
);
