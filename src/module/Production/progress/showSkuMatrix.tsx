import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { ProductionOrderApi } from '@/api/ProductionOrderApi';
import type { Id } from '@/api/records';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useGlobalData } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { ListPlaceholder } from '@/components/list/ListPlaceholder';
import { Dialog, showDialog } from '@/components/overlay/Dialog';
import { LoadedRecord } from '@/components/record/LoadedRecord';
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

const OrderedSkus = observer(({ orderId }: { orderId: Id }) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const api = useGlobalData(ProductionOrderApi);
  const [order] = useState(
    () => new LoadedRecord(() => api.getProductionOrderDetail(orderId), { busy: 'spinner', failure: 'text' }),
  );
  useEffect(() => order.open(), [order]);
  const skus = order.value?.skus ?? [];
  if (order.loading.kind)
    return <Text style={styles.loading}>{t('productionOrder.list.skuMatrixModal.loading')}</Text>;
  if (skus.length === 0)
    return <ListPlaceholder list={order} emptyText={t('productionOrder.list.skuMatrixModal.empty')} />;
  return <SkuMatrix skus={skus} totalLabel={t('productionOrder.list.skuMatrixModal.totalLabel')} />;
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    loading: { ...text.md, padding: spacing.xxxl, textAlign: 'center', color: colors.textTertiary },
  });
