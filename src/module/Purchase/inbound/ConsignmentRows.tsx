import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { type Factory, FactoryApi } from '@/api/FactoryApi';
import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { useGlobalData } from '@/app/storeContainer';
import { FieldRow } from '@/components/form/FieldRow';
import { useShown } from '@/components/load/useShown';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { StatusTag } from '@/components/StatusTag';

/** Which factory the supplier delivered to, and for which production order. */
export function ConsignmentRows({ order }: { order: PurchaseOrderVO }) {
  const { consignFactoryId, consignFactoryName, sourceOrderCode } = order;
  if (!consignFactoryId) return null;
  return (
    <>
      <FieldRow label="采购类型">
        <StatusTag tone="warning" label="代发入库" />
      </FieldRow>
      {consignFactoryName ? (
        <FieldRow label="代发加工厂" value={consignFactoryName} />
      ) : (
        <FactoryRow id={consignFactoryId} />
      )}
      {!!sourceOrderCode && <FieldRow label="关联生产单" value={sourceOrderCode} />}
    </>
  );
}

/** For orders that come without the factory's name. */
const FactoryRow = observer(({ id }: { id: number }) => {
  const api = useGlobalData(FactoryApi);
  const [factory] = useState(
    () =>
      new LoadedRecord<Factory>(factoryId => api.getFactoryById(factoryId), {
        busy: 'spinner',
        failure: 'text',
        quietFailure: 'none',
      }),
  );
  useShown(factory, id);
  return <FieldRow label="代发加工厂" value={factory.value?.factoryName || `加工厂 ${id}`} />;
});
