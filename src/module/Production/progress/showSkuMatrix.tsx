/*
 * Opens a dialog with the ordered quantities of one order as a grid of colours and sizes. The
 * dialog frame is drawn at once, while its content loads the order's detail and passes the lines
 * on to SkuMatrix.
 */
import { useState } from 'react';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { Id } from '@/api/records';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useGlobalData } from '@/app/storeContainer';
import { EmptyView } from '@/components/basic/EmptyView';
import { Loaded } from '@/components/load/Loaded';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Dialog, showDialog } from '@/components/overlay/Dialog';
import { SkuMatrix } from './SkuMatrix';

/** Shows what was ordered, by colour and size. */
export const showSkuMatrix = (orderId: Id) => showDialog(<SkuMatrixDialog orderId={orderId} />);

function SkuMatrixDialog({ orderId }: { orderId: Id }) {
  const { t } = useI18n();
  return (
    <Dialog title={t('productionOrder.list.skuMatrixModal.title')}>
      <OrderedSkus orderId={orderId} />
    </Dialog>
  );
}

function OrderedSkus({ orderId }: { orderId: Id }) {
  const { t } = useI18n();
  const api = useGlobalData(ProductionOrderApi);
  // One record for the life of the dialog, so a re-render does not start from an unloaded one.
  const [order] = useState(() => new LoadedRecord(() => api.getProductionOrderDetail(orderId)));
  // An order without lines gets a notice, as the grid would have nothing but its sums to show.
  return (
    <Loaded of={order}>
      {({ skus = [] }) =>
        skus.length > 0 ? (
          <SkuMatrix skus={skus} totalLabel={t('productionOrder.list.skuMatrixModal.totalLabel')} />
        ) : (
          <EmptyView title={t('productionOrder.list.skuMatrixModal.empty')} />
        )
      }
    </Loaded>
  );
}
