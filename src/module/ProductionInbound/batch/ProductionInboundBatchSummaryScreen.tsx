import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useNavigation } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { useLeaveGuard } from '@/components/editor/useLeaveGuard';
import { FormPage } from '@/components/form/FormPage';
import { useShown } from '@/components/load/useShown';
import { alert } from '@/platform/alert';
import { TermsCard } from '../TermsCard';
import { BatchOrderCard } from './BatchOrderCard';
import { ProductionInboundBatchSummaryScreenStore } from './ProductionInboundBatchSummaryScreenStore';

const ProductionInboundBatchSummary = observer(() => {
  const store = useLocalStore<ProductionInboundBatchSummaryScreenStore>();
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  useShown(store.terms.record);
  const { submit, isOpening, orders, errors } = store;
  useLeaveGuard({
    // Whoever closes the page in the middle of a run is asked as well.
    isTouched: store.isTouched || submit.isBusy,
    submit,
    onBusy: () =>
      alert(
        t('productionInbound.submit.blockedWhileSubmitting.title'),
        t('productionInbound.submit.blockedWhileSubmitting.message'),
      ),
  });
  return (
    <FormPage
      title={t('productionInbound.summary.title')}
      errors={errors}
      footer={!isOpening && <SubmitBar />}
    >
      {isOpening && (
        <View style={styles.opening}>
          <ActivityIndicator size="large" color={colors.primary} />
          <Text style={styles.note}>{t('productionInbound.summary.loading', { count: orders.length })}</Text>
        </View>
      )}
      <View style={isOpening && styles.hidden}>
        <TermsCard of="batch" form={store.terms} />
        {orders.map(order => (
          <BatchOrderCard key={order.id} order={order} isFaulty={order === errors.order} />
        ))}
      </View>
    </FormPage>
  );
});

export const ProductionInboundBatchSummaryScreen = withLocalStore(
  ProductionInboundBatchSummary,
  ProductionInboundBatchSummaryScreenStore,
);

const SubmitBar = observer(() => {
  const store = useLocalStore<ProductionInboundBatchSummaryScreenStore>();
  const navigation = useNavigation();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { queue, totalQty, obstacle, submit } = store;
  const count = queue.length;
  return (
    <ActionBar>
      <View style={styles.bar}>
        <View style={styles.summary}>
          <Text style={styles.note}>
            {t('productionInbound.summary.previewLabel', { count, qty: totalQty })}
          </Text>
          {!!obstacle && !submit.isBusy && <Text style={styles.obstacle}>{obstacle}</Text>}
        </View>
        <Button
          label={t('productionInbound.summary.submit', { count })}
          disabled={!!obstacle || submit.isBusy}
          onPress={() => store.run(navigation)}
        />
      </View>
    </ActionBar>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    opening: { alignItems: 'center', gap: spacing.md, padding: spacing.xxxl },
    hidden: { display: 'none' },
    bar: { gap: spacing.sm },
    summary: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    note: { ...text.sm, color: colors.textSecondary },
    obstacle: { ...text.sm, color: colors.textWarning },
  });
