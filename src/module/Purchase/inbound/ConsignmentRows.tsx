import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { StatusTag } from '@/components/basic/StatusTag';
import { FieldRow } from '@/components/form/FieldRow';
import { ConsignFactory } from '../ConsignFactory';

/** Which factory the supplier delivered to, and for which production order. */
export function ConsignmentRows({ order }: { order: PurchaseOrderVO }) {
  const { consignFactoryId, sourceOrderCode } = order;
  if (!consignFactoryId) return null;
  return (
    <>
      <FieldRow label="采购类型">
        <StatusTag tone="warning" label="代发入库" />
      </FieldRow>
      <ConsignFactory order={order}>
        {name => <FieldRow label="代发加工厂" value={name || `加工厂 ${consignFactoryId}`} />}
      </ConsignFactory>
      {!!sourceOrderCode && <FieldRow label="关联生产单" value={sourceOrderCode} />}
    </>
  );
}
