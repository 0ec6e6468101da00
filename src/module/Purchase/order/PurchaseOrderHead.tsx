import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { useNavigation } from '@/app/navigation/useNavigation';
import { LabelValue } from '@/components/basic/LabelValue';
import { formatDateTime } from '@/components/date/format';
import { BillHead } from '@/components/record/BillHead';
import { ConsignFactory } from '../ConsignFactory';
import { PurchaseOrderStatusTag } from './PurchaseOrderStatusTag';

const sources: Record<string, string | undefined> = {
  PRODUCTION_ORDER: '生产单生成',
  MANUAL: '手动新建',
  BATCH: '批量生成',
};

/** Who delivers, why it was ordered, and for whom. */
export function PurchaseOrderHead({ order }: { order: PurchaseOrderVO }) {
  const { navigate } = useNavigation();
  const { orderSource = '', orderSourceLabel, consignFactoryId, sourceOrderId, sourceOrderCode } = order;
  return (
    <BillHead
      code={order.purchaseOrderCode}
      name={formatDateTime(order.createdDate)}
      tag={<PurchaseOrderStatusTag order={order} />}
    >
      <LabelValue label="供应商" value={order.supplierName} />
      <LabelValue label="来源" value={orderSourceLabel || sources[orderSource] || orderSource} />
      <LabelValue label="采购类型" value={consignFactoryId ? '代发' : '普通'} />
      <ConsignFactory order={order}>{name => <LabelValue label="代发加工厂" value={name} />}</ConsignFactory>
      {!!consignFactoryId && !!sourceOrderId && (
        <LabelValue
          label="关联生产单"
          value={sourceOrderCode}
          onPress={() => navigate('ProductionOrderDetail', { id: sourceOrderId })}
        />
      )}
    </BillHead>
  );
}
