import type { ProductionInbound } from '@/api/ProductionInboundApi';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { StatusTag } from '@/components/basic/StatusTag';
import { formatDayOrTime } from '@/components/date/format';
import { BillCard } from '@/components/record/BillCard';

type Props = { inbound: ProductionInbound; onPress: () => void };

export function InboundCard({ inbound, onPress }: Props) {
  const { t } = useI18n();
  const isVoid = inbound.status === 'CANCELLED';
  return (
    <BillCard
      code={inbound.inboundCode}
      day={formatDayOrTime(inbound.createdDate || inbound.inboundDate)}
      tag={
        <StatusTag
          tone={isVoid ? 'neutral' : 'success'}
          label={t(`productionInbound.pendingList.${isVoid ? 'cancelled' : 'inbounded'}`)}
        />
      }
      facts={[
        inbound.styleName || inbound.styleCode || '-',
        t('productionInbound.pendingList.sourceOrderShort', {
          code: inbound.productionOrderCode || '-',
          warehouse: inbound.warehouseName || '-',
        }),
        t('productionInbound.pendingList.operatorShort', { name: inbound.inboundUserName || '-' }),
      ]}
      totalQty={t('productionInbound.pendingList.qtyUnit', { n: inbound.totalQty ?? 0 })}
      isVoid={isVoid}
      onPress={onPress}
    />
  );
}
