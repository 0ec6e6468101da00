import { observer } from 'mobx-react-lite';
import { type ProductionInbound, ProductionInboundApi } from '@/api/ProductionInboundApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { t } from '@/app/i18n/i18n';
import { useParams } from '@/app/navigation/useNavigation';
import { injectable, useLocalStore, withLocalStore } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { Facts, LabelValue } from '@/components/basic/LabelValue';
import { StatusTag } from '@/components/basic/StatusTag';
import { ISO_DATE_FORMAT } from '@/components/date/day';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Submit } from '@/components/load/submit';
import { BillHead } from '@/components/record/BillHead';
import { RecordPage } from '@/components/record/RecordPage';

@injectable()
class ProductionInboundDetailScreenStore {
  readonly inbound = new LoadedRecord<ProductionInbound>(id => this.api.getById(id), {
    missingId: t('common.noData'),
  });
  readonly submit = new Submit();

  constructor(private readonly api: ProductionInboundApi) {}

  voidInbound({ id, inboundCode, ver }: ProductionInbound) {
    return this.submit.run(
      () => this.api.voidInbound(id, { reason: t('productionInbound.voidDefaultReason'), ver }),
      {
        ask: {
          title: t('productionInbound.voidConfirmTitle'),
          message: t('productionInbound.voidConfirmDesc', { code: inboundCode }),
          confirm: t('productionInbound.voidConfirm'),
          isDangerous: true,
        },
        busy: t('common.submitting'),
        success: t('productionInbound.voidSuccess'),
        seconds: 1.5,
        failed: t('common.requestFailed'),
        isDone: async () => (await this.api.getById(id)).status === 'CANCELLED',
        onSuccess: () => this.inbound.change({ status: 'CANCELLED' }),
      },
    );
  }
}

const ProductionInboundDetail = observer(() => {
  const store = useLocalStore<ProductionInboundDetailScreenStore>();
  const { id } = useParams<'ProductionInboundDetail'>();
  const { t } = useI18n();
  return (
    <RecordPage
      title={t('productionInbound.detailTitle')}
      record={store.inbound}
      id={id}
      footer={inbound =>
        inbound.status !== 'CANCELLED' && (
          <ActionBar>
            <Button
              kind="dangerOutline"
              label={t('productionInbound.voidAction')}
              disabled={store.submit.isBusy}
              onPress={() => store.voidInbound(inbound)}
            />
          </ActionBar>
        )
      }
    >
      {inbound => (
        <>
          <Head inbound={inbound} />
          <Items items={inbound.items} />
        </>
      )}
    </RecordPage>
  );
});

export const ProductionInboundDetailScreen = withLocalStore(
  ProductionInboundDetail,
  ProductionInboundDetailScreenStore,
);

function Head({ inbound }: { inbound: ProductionInbound }) {
  const { colors } = useTheme();
  const { t } = useI18n();
  const isVoid = inbound.status === 'CANCELLED';
  return (
    <BillHead
      code={inbound.inboundCode}
      name={inbound.styleName || inbound.styleCode || '-'}
      tag={
        <StatusTag
          tone={isVoid ? 'neutral' : 'primary'}
          label={t(isVoid ? 'productionInbound.statusCancelled' : 'productionInbound.statusNormal')}
        />
      }
    >
      <LabelValue label={t('productionInbound.productionOrder')} value={inbound.productionOrderCode} />
      <LabelValue label={t('productionInbound.warehouse')} value={inbound.warehouseName} />
      <LabelValue
        label={t('productionInbound.inboundDate')}
        value={inbound.inboundDate?.slice(0, ISO_DATE_FORMAT.length)}
      />
      <LabelValue label={t('productionInbound.inboundUser')} value={inbound.inboundUserName} />
      {!!inbound.remark && <LabelValue label={t('terms.remark')} value={inbound.remark} />}
      <LabelValue
        label={t('productionInbound.totalQty')}
        value={inbound.totalQty ?? 0}
        color={colors.textDanger}
      />
    </BillHead>
  );
}

function Items({ items = [] }: Pick<ProductionInbound, 'items'>) {
  const { t } = useI18n();
  return (
    <Card title={t('productionInbound.itemsSection')}>
      {items.length ? (
        <Facts>
          {items.map(({ id, colorName, sizeName, inboundQty }) => (
            <LabelValue key={id} label={`${colorName || '-'} / ${sizeName || '-'}`} value={inboundQty} />
          ))}
        </Facts>
      ) : (
        <EmptyView title={t('common.noData')} />
      )}
    </Card>
  );
}
