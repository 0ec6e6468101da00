import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { type Factory, FactoryApi } from '@/api/FactoryApi';
import type { PurchaseOrderVO } from '@/api/PurchaseOrderApi';
import { useGlobalData } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { useShown } from '@/components/load/useShown';

type Props = {
  order: PurchaseOrderVO;
  /** Is given the factory's name, as soon as it is known. */
  children: (name?: string) => ReactNode;
};

/** The factory that the supplier of an order delivers to. Some orders come without its name. */
export function ConsignFactory({ order: { consignFactoryId, consignFactoryName }, children }: Props) {
  if (!consignFactoryId) return null;
  if (consignFactoryName) return children(consignFactoryName);
  return <Unnamed id={consignFactoryId}>{children}</Unnamed>;
}

const Unnamed = observer(({ id, children }: Pick<Props, 'children'> & { id: number }) => {
  const api = useGlobalData(FactoryApi);
  const [factory] = useState(() => new LoadedRecord<Factory>(factoryId => api.getFactoryById(factoryId)));
  useShown(factory, id);
  return children(factory.value?.factoryName);
});
