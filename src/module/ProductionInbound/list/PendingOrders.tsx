import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { ProductionOrder } from '@/api/ProductionOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { PagedListView } from '@/components/list/PagedListView';
import { SearchBox } from '@/components/list/SearchBox';
import { Figure, Figures } from '@/components/material/Figures';
import { RecordCard } from '@/components/record/RecordCard';
import { clean } from '@/components/values/number';
import { qtyOf } from '@/components/values/quantity';
import { PendingFilters } from './PendingFilters';
import type { ProductionInboundListScreenStore } from './ProductionInboundListScreenStore';

/** Production orders with garments to take in, by themselves or several in a run. */
export const PendingOrders = observer(() => {
  const store = useLocalStore<ProductionInboundListScreenStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  return (
    <>
      <View style={styles.bar}>
        <SearchBox
          list={store.pending}
          placeholder={t('productionInbound.filter.searchPlaceholder')}
          waitsForSubmit
          style={styles.search}
        />
        <Button
          kind={store.isBatch ? 'primary' : 'secondary'}
          label={store.isBatch ? t('common.cancel') : t('productionInbound.batchEnter')}
          onPress={() => store.toggleBatch()}
        />
      </View>
      <PagedListView
        list={store.pending}
        header={<PendingFilters />}
        renderItem={order => <PendingOrderCard order={order} />}
      />
    </>
  );
});

const PendingOrderCard = observer(({ order }: { order: ProductionOrder }) => {
  const { selection, isSelecting } = useLocalStore<ProductionInboundListScreenStore>();
  const { navigate } = useNavigation();
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const { id, orderCode, styleName, styleCode } = order;
  // Hyphens at which no line breaks.
  const day = order.planDeliveryDate?.replaceAll('-', '-\u2060') || '-';
  const [planned, takenIn] = [qtyOf(order.totalQty), qtyOf(order.inboundQty)];
  const toggle = () => selection.toggle(order);
  const open = () =>
    navigate('ProductionInboundCreate', { orderId: id, orderCode, styleName: styleName || styleCode });
  return (
    <RecordCard
      title={orderCode || `#${id}`}
      name={styleName || styleCode || '-'}
      isTicked={isSelecting ? selection.has(order) : undefined}
      onPress={isSelecting ? toggle : open}
      onLongPress={toggle}
    >
      <Figures>
        <Figure label={t('productionInbound.pendingList.planQty')} value={planned} />
        <Figure label={t('productionInbound.pendingList.inboundedQty')} value={takenIn} />
        <Figure
          label={`${t('productionInbound.pendingList.pendingQtyEstimate')} ⓘ`}
          value={Math.max(0, clean(planned - takenIn))}
          color={colors.primary}
        />
      </Figures>
      <Text style={styles.note}>{t('productionInbound.pendingList.pendingQtyTooltip', { date: day })}</Text>
    </RecordCard>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.base,
      paddingTop: spacing.sm,
    },
    search: { flex: 1 },
    note: { ...text.sm, color: colors.textSecondary },
  });
