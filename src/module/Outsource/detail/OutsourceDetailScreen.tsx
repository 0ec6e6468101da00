import { observer } from 'mobx-react-lite';
import { OutsourceApi } from '@/api/OutsourceApi';
import type { OutsourceOrderDetail } from '@/api/OutsourceOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { Facts, LabelValue } from '@/components/basic/LabelValue';
import { formatDateOnly } from '@/components/date/format';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { RecordPage } from '@/components/record/RecordPage';
import { OrderHead } from './OrderHead';
import { SkuMatrixCard } from './SkuMatrixCard';

@injectable()
class OutsourceDetailStore {
  readonly order = new LoadedRecord(id => this.api.getOutsourceOrderDetail(id));

  constructor(private readonly api: OutsourceApi) {}
}

const OutsourceDetail = observer(() => {
  const { order: record } = useLocalStore<OutsourceDetailStore>();
  const { id } = useParams<'OutsourceDetail'>();
  const { navigate } = useNavigation();
  const { t } = useI18n();
  const canChange = !!record.value && record.value.status !== 'CANCELLED';
  return (
    <RecordPage
      title={t('outsourceOrder.detail.title')}
      record={record}
      id={id}
      rightItem={canChange ? t('common.edit') : undefined}
      onRightItemClick={() => navigate('OutsourceForm', { mode: 'edit', id })}
      footer={() =>
        canChange && (
          <ActionBar>
            <Button
              label={t('outsourceOrder.detail.receive')}
              onPress={() => navigate('OutsourceOrderReceive', { outsourceOrderId: id })}
            />
          </ActionBar>
        )
      }
    >
      {order => (
        <>
          <OrderHead order={order} />
          <BasicInfoCard order={order} />
          <SkuMatrixCard lines={order.skuItems} />
        </>
      )}
    </RecordPage>
  );
});

export const OutsourceDetailScreen = withLocalStore(OutsourceDetail, OutsourceDetailStore);

function BasicInfoCard({ order }: { order: OutsourceOrderDetail }) {
  const { t } = useI18n();
  return (
    <Card title={t('terms.basicInfo')}>
      <Facts>
        <LabelValue label={t('outsourceOrder.detail.productionBatch')} value={order.productionOrderCode} />
        <LabelValue label={t('terms.factory')} value={order.factoryName} />
        <LabelValue label={t('outsourceOrder.detail.process')} value={order.processName} />
        <LabelValue label={t('terms.orderDate')} value={formatDateOnly(order.orderDate)} />
        <LabelValue label={t('terms.planDeliveryDate')} value={formatDateOnly(order.planDeliveryDate)} />
        <LabelValue label={t('terms.merchandiser')} value={order.merchandiserName} />
        <LabelValue label={t('terms.price')} value={order.unitPrice} />
        <LabelValue label={t('terms.remark')} value={order.remark} />
      </Facts>
    </Card>
  );
}
