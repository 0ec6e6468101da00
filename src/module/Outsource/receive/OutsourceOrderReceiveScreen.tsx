import { observer } from 'mobx-react-lite';
import { OutsourceApi } from '@/api/OutsourceApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useParams } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { Card } from '@/components/basic/Card';
import { Facts, LabelValue } from '@/components/basic/LabelValue';
import { today } from '@/components/date/day';
import { EditorPage } from '@/components/editor/EditorPage';
import { DayRow } from '@/components/form/DayRow';
import { NumberRow } from '@/components/form/NumberRow';
import { RemarkRow } from '@/components/form/RemarkRow';
import { OrderReceipt } from './OrderReceipt';
import { OrderReceiveBar } from './OrderReceiveBar';
import { ReceivedQtyCard } from './ReceivedQtyCard';
import { ReceiverRow } from './ReceiverRow';
import { VoidedBanner } from './VoidedBanner';

@injectable()
class OutsourceOrderReceiveStore {
  readonly receipt: OrderReceipt;

  constructor(api: OutsourceApi) {
    this.receipt = new OrderReceipt(api, { isPriced: true });
  }
}

const OutsourceOrderReceive = observer(() => {
  const { receipt } = useLocalStore<OutsourceOrderReceiveStore>();
  const { outsourceOrderId } = useParams<'OutsourceOrderReceive'>();
  const { t } = useI18n();
  const { editor, order } = receipt;
  const priceLabel = t('outsourceOrder.receive.unitPriceLabel');
  return (
    <EditorPage
      title={t('outsourceOrder.receive.submitTitle')}
      form={editor}
      id={outsourceOrderId}
      footer={<OrderReceiveBar receipt={receipt} />}
    >
      <VoidedBanner receipt={receipt} />
      <Card>
        <Facts>
          <LabelValue label={t('outsourceOrder.receive.orderSection')} value={order?.orderCode} />
          {!!order?.productionOrderCode && (
            <LabelValue
              label={t('outsourceOrder.detail.productionBatch')}
              value={order.productionOrderCode}
            />
          )}
          {!!order?.processName && (
            <LabelValue label={t('outsourceOrder.detail.process')} value={order.processName} />
          )}
          {!!order?.factoryName && <LabelValue label={t('terms.factory')} value={order.factoryName} />}
        </Facts>
      </Card>
      <Card>
        <DayRow
          form={editor}
          field="recoveryDate"
          label={t('outsourceOrder.receive.dateLabel')}
          defaultDay={today()}
          required
        />
        <ReceiverRow form={editor} required />
        <NumberRow
          form={editor}
          field="unitPrice"
          label={priceLabel}
          placeholder={t('common.placeholder.narrow', { field: priceLabel })}
          isLast
        />
      </Card>
      <ReceivedQtyCard receipt={receipt} />
      <Card>
        <RemarkRow form={editor} label={t('terms.remark')} placeholder={t('common.optional')} />
      </Card>
    </EditorPage>
  );
});

export const OutsourceOrderReceiveScreen = withLocalStore(OutsourceOrderReceive, OutsourceOrderReceiveStore);
