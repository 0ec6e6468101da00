import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { useLocalStore } from '@/app/storeContainer';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { QtyGrid } from '@/components/grid/QtyGrid';
import { axisOf, namedText, styleText } from './newProductionOrder';
import type { ProductionOrderCreateScreenStore } from './ProductionOrderCreateScreenStore';

/** How many pieces of each colour and size are ordered. */
export const OrderQuantities = observer(() => {
  const store = useLocalStore<ProductionOrderCreateScreenStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  const { colorSizes, editor } = store;
  const { draft } = editor;
  const factory = namedText(draft.factory) || t('productionOrder.create.placeholders.factory');
  const total = t('productionOrder.create.totalQty');
  return (
    <>
      <Card style={styles.summary}>
        <Text style={styles.style}>{draft.style && styleText(draft.style)}</Text>
        <Text style={styles.facts}>
          {`${factory} · ${t('terms.planDeliveryDate')} ${draft.planDeliveryDate || '—'}`}
        </Text>
      </Card>
      <Card>
        <QtyGrid
          rows={axisOf(colorSizes.value?.colors)}
          columns={axisOf(colorSizes.value?.sizes)}
          qty={draft.qty}
          onChange={(colorId, sizeId, qty) => store.setQty(colorId, sizeId, qty)}
          corner={t('productionOrder.create.colorSizeHeader')}
          rowTotalLabel={total}
          totalLabel={total}
          zeroTotal="—"
          keepNamesInView
        />
      </Card>
      <Total />
    </>
  );
});

const Total = observer(() => {
  const store = useLocalStore<ProductionOrderCreateScreenStore>();
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  return (
    <Text style={styles.total}>
      {t('productionOrder.create.totalTipPrefix')} <Text style={styles.qty}>{store.totalQty}</Text>{' '}
      {t('terms.itemsUnit')}
    </Text>
  );
});

const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    summary: { gap: spacing.xs, padding: spacing.base },
    style: { ...text.base, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    facts: { ...text.sm, color: colors.textSecondary },
    total: { ...text.md, padding: spacing.base, textAlign: 'right', color: colors.textSecondary },
    qty: { ...text.lg, fontWeight: fontWeight.semibold, color: '#52C41A' },
  });
