import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import type { PurchaseInboundVO } from '@/api/PurchaseInboundApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation, useParams } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { LabelValue } from '@/components/basic/LabelValue';
import { StatusTag } from '@/components/basic/StatusTag';
import { formatDayOrTime } from '@/components/date/format';
import { BillHead } from '@/components/record/BillHead';
import { RecordPage } from '@/components/record/RecordPage';
import { consignFactoryOf } from './inboundDraft';
import { PurchaseInboundDetailScreenStore } from './PurchaseInboundDetailScreenStore';
import { PurchaseInboundItemsCard } from './PurchaseInboundItemsCard';
import { PurchaseInboundStatusTag } from './PurchaseInboundStatusTag';

const PurchaseInboundDetail = observer(() => {
  const store = useLocalStore<PurchaseInboundDetailScreenStore>();
  const { id } = useParams<'PurchaseInboundDetail'>();
  const { navigate } = useNavigation();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { value } = store.inbound;
  const canEdit = value && value.status !== 'VOIDED' && !value.hasPaymentRecord;
  return (
    <RecordPage
      title={t('purchaseInbound.detail.title')}
      rightItem={canEdit && t('common.edit')}
      onRightItemClick={() => navigate('PurchaseInboundEditor', { id })}
      record={store.inbound}
      id={id}
      footer={inbound =>
        inbound.status !== 'VOIDED' && (
          <ActionBar>
            <Button
              kind="dangerOutline"
              label={t('common.void')}
              onPress={() => store.voidInbound(inbound)}
            />
          </ActionBar>
        )
      }
    >
      {inbound => (
        <>
          <Head inbound={inbound} />
          {!!inbound.items?.length && <PurchaseInboundItemsCard items={inbound.items} />}
          {!!inbound.remark && (
            <Card title="备注">
              <Text style={styles.remark}>{inbound.remark}</Text>
            </Card>
          )}
        </>
      )}
    </RecordPage>
  );
});

export const PurchaseInboundDetailScreen = withLocalStore(
  PurchaseInboundDetail,
  PurchaseInboundDetailScreenStore,
);

const Head = observer(({ inbound }: { inbound: PurchaseInboundVO }) => {
  const { value: order } = useLocalStore<PurchaseInboundDetailScreenStore>().order;
  const factory = order && consignFactoryOf(order);
  return (
    <BillHead
      code={inbound.inboundCode}
      name={formatDayOrTime(inbound.inboundDate || inbound.createdDate)}
      tag={<PurchaseInboundStatusTag inbound={inbound} />}
      badge={!!factory && <StatusTag tone="warning" label={`代发入库 · ${factory}`} />}
    >
      <LabelValue label="关联采购单" value={inbound.orderCode} />
      <LabelValue label="供应商" value={inbound.supplierName} />
      <LabelValue label="仓库" value={inbound.warehouseName} />
      {!!factory && <LabelValue label="代发加工厂" value={factory} />}
      {!!factory && <LabelValue label="关联生产单" value={order?.sourceOrderCode} />}
      <LabelValue label="验收人" value={inbound.receiverName} />
      <LabelValue label="供应商单号" value={inbound.supplierOrderNo} />
    </BillHead>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({ remark: { ...text.md, padding: spacing.base, color: colors.textPrimary } });
