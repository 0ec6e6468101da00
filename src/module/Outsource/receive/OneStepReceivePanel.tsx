import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Button } from '@/components/basic/Button';
import { Card } from '@/components/basic/Card';
import { EmptyView } from '@/components/basic/EmptyView';
import { formatDateOnly } from '@/components/date/format';
import { FieldRow } from '@/components/form/FieldRow';
import { NumberRow } from '@/components/form/NumberRow';
import { RemarkRow } from '@/components/form/RemarkRow';
import { useOpen } from '@/components/load/useOpen';
import { showFactoryPicker } from '@/components/picker/showFactoryPicker';
import { Banner } from '../Banner';
import { SkuQtyCard } from '../SkuQtyCard';
import type { OneStepReceipt } from './OneStepReceipt';
import { ReceiverRow } from './ReceiverRow';

/** Takes in goods that nobody wrote an outsource order for. */
export const OneStepReceivePanel = observer(({ receipt }: { receipt: OneStepReceipt }) => {
  const { t } = useI18n();
  const { editor, lines, planned } = receipt;
  if (!lines.length)
    return (
      <EmptyView
        title={t('outsourceOrder.oneStepReceive.noSkuTitle')}
        description={t('outsourceOrder.oneStepReceive.noSkuDesc')}
      />
    );
  return (
    <>
      <Banner tone="danger" text={t('outsourceOrder.oneStepReceive.banner')} />
      <FactoryCard receipt={receipt} />
      <Card>
        <ReceiverRow
          form={editor}
          label={t('outsourceOrder.oneStepReceive.receiver')}
          placeholder={t('outsourceOrder.oneStepReceive.receiverPlaceholder')}
          pickerTitle={t('outsourceOrder.oneStepReceive.pickReceiver')}
          isLast
        />
      </Card>
      <SkuQtyCard
        title={t('outsourceOrder.oneStepReceive.skuMatrixTitle')}
        form={editor}
        lines={Object.keys(planned).length ? lines : []}
        pending={planned}
        maximums={planned}
        isSorted
        canFill
        emptyText={t('outsourceOrder.oneStepReceive.allPlannedZero')}
      />
      <Card>
        <RemarkRow form={editor} label={t('terms.remark')} placeholder={t('common.optional')} />
      </Card>
    </>
  );
});

const FactoryCard = observer(({ receipt }: { receipt: OneStepReceipt }) => {
  const { t } = useI18n();
  const { editor } = receipt;
  const { factoryId, factoryName } = editor.draft;
  const price = {
    label: t('outsourceOrder.oneStepReceive.unitPrice'),
    placeholder: t('outsourceOrder.oneStepReceive.unitPricePlaceholder'),
    isLast: true,
  };
  const pick = () =>
    showFactoryPicker({
      processingType: 'PROCESS',
      onSelect: ({ id, name }) => receipt.chooseFactory(id, name),
    });
  return (
    <Card>
      <FieldRow
        label={t('terms.factory')}
        required
        value={factoryName}
        placeholder={t('outsourceOrder.oneStepReceive.factoryPlaceholder')}
        errorText={editor.errors.factoryId}
        onPress={pick}
      />
      {factoryId ? (
        <>
          <NumberRow form={editor} field="unitPrice" {...price} />
          <LatestPrice receipt={receipt} factoryId={factoryId} />
        </>
      ) : (
        <FieldRow {...price} />
      )}
    </Card>
  );
});

type PriceProps = { receipt: OneStepReceipt; factoryId: number };

/** Where the proposed price comes from. */
const LatestPrice = observer(({ receipt: { pricing }, factoryId }: PriceProps) => {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  useOpen(pricing, factoryId);
  const { value, loading } = pricing;
  if (loading.kind) return <Text style={styles.hint}>{t('common.loading')}</Text>;
  if (!value)
    return (
      <View style={styles.failure}>
        <Text style={[styles.hint, styles.missing]}>{loading.error}</Text>
        <Button kind="text" label={t('common.retry')} onPress={() => pricing.reload()} />
      </View>
    );
  if (!value.latest)
    return (
      <Text style={[styles.hint, styles.missing]}>{t('outsourceOrder.oneStepReceive.pricingMissing')}</Text>
    );
  const { orderCode, orderDate, unitPrice } = value.latest;
  return (
    <Text style={styles.hint}>
      {t('outsourceOrder.oneStepReceive.pricingHint', {
        code: orderCode || '-',
        date: formatDateOnly(orderDate),
        price: unitPrice ?? '-',
      })}
    </Text>
  );
});

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    hint: {
      ...text.sm,
      paddingHorizontal: spacing.base,
      paddingBottom: spacing.md,
      color: colors.textTertiary,
    },
    failure: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    missing: { color: colors.textWarning },
  });
