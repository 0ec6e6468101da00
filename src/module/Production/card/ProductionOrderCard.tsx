import { StyleSheet } from 'react-native';
import type { ConsignSummary } from '@/api/ConsignPurchaseApi';
import type { ProductionOrder } from '@/api/ProductionOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { ProgressBar } from '@/components/basic/ProgressBar';
import { fromZvDocCaptions } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import * as Light from '@/platform/lightViews';
import { ProductionOrderStatusTag } from '../ProductionOrderStatusTag';
import { productionOrderLook } from '../productionOrderStatus';
import { getInboundProgress, getProgressPercent, getProgressRatio } from '../progress/progress';
import { showOutsourceDetail } from '../progress/showOutsourceDetail';
import { showSkuMatrix } from '../progress/showSkuMatrix';
import type { ProductionDisplayChip } from './displayChips';
import { ProductionProcessChips } from './ProductionProcessChips';

type Props = {
  item: ProductionOrder;
  onPress: () => void;
  onChipPress: (chip: ProductionDisplayChip) => void;
  consignSummary?: ConsignSummary;
};

export function ProductionOrderCard({ item, onPress, onChipPress, consignSummary }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  const { t } = useI18n();
  const { inboundQty, totalQty } = item;
  const facts = [
    `${t('terms.factory')} ${item.factoryName || '-'}`,
    `${t('terms.customer')} ${item.customerName || '—'}`,
    [
      `${t('productionOrder.list.card.purchaserPrefix')} ${item.purchaserName || '-'}`,
      `${t('productionOrder.list.card.merchandiserPrefix')} ${item.merchandiserName || '-'}`,
      unbroken(`${t('productionOrder.list.card.deliveryPrefix')} ${item.planDeliveryDate || '-'}`),
    ].join(' · '),
  ];
  return (
    <Light.Touch onPress={onPress} style={styles.card}>
      <Light.View style={[styles.row, styles.top]}>
        <Light.Touch role="link" onPress={onPress} style={styles.code}>
          <Light.Text numberOfLines={1} style={styles.codeText}>
            {item.orderCode || '-'}
          </Light.Text>
        </Light.Touch>
        {item.isUrgent === 1 && (
          <Light.Text style={styles.urgent}>{t('productionOrder.list.urgentTag')}</Light.Text>
        )}
        <Light.Touch role="button" onPress={() => showSkuMatrix(item.id)} style={styles.ordered}>
          <Light.Text style={styles.orderedText}>
            {`${t('productionOrder.list.card.orderQtyPrefix')}：${totalQty ?? 0}`}
          </Light.Text>
        </Light.Touch>
        <ProductionOrderStatusTag status={item.status} />
      </Light.View>
      <Light.View style={styles.row}>
        <Thumbnail size={64} pictures={fromZvDocCaptions(item.zvDocCaptions, 'styleDocIds')} />
        <Light.View style={styles.facts}>
          <Light.Text numberOfLines={1} style={styles.style}>
            {`${item.styleCode || '-'} ${item.styleName ?? ''}`}
          </Light.Text>
          {facts.map(fact => (
            <Light.Text key={fact} style={styles.fact}>
              {fact}
            </Light.Text>
          ))}
        </Light.View>
      </Light.View>
      <Light.View style={styles.row}>
        <ProgressBar
          ratio={getProgressRatio(inboundQty, totalQty)}
          color={colors[productionOrderLook(item.status).color]}
          style={styles.bar}
        />
        <Light.Text style={styles.fact}>
          {`${getProgressPercent(inboundQty, totalQty)}%  ${getInboundProgress(inboundQty, totalQty)}`}
        </Light.Text>
      </Light.View>
      <ProductionProcessChips
        // A phone's list uses this card again for another order, whose steps begin at their start.
        key={item.id}
        item={item}
        consignSummary={consignSummary}
        onChipPress={onChipPress}
        onTimeBadgePress={({ processId, label }, initialTab) =>
          showOutsourceDetail({ productionOrderId: item.id, processId, processName: label, initialTab })
        }
      />
    </Light.Touch>
  );
}

/** A line that is too long breaks before such a text, not inside it. */
const unbroken = (text: string) => text.replaceAll(' ', '\u00a0').replaceAll('-', '-\u2060');

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm,
      marginHorizontal: spacing.base,
      marginBottom: spacing.md,
      padding: spacing.md,
      paddingTop: 0,
      borderRadius: radius.lg,
      backgroundColor: colors.bgCard,
    },
    // Enlarged text takes a second line, so that it cuts no order's code.
    top: { flexWrap: 'wrap', rowGap: 0, marginBottom: -spacing.sm },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    code: { flexShrink: 1, minHeight: 44, justifyContent: 'center' },
    codeText: { ...text.base, fontWeight: fontWeight.semibold, color: colors.primary },
    urgent: {
      ...text.xs,
      paddingHorizontal: spacing.xs,
      borderRadius: radius.sm,
      color: colors.textInverse,
      backgroundColor: colors.danger,
    },
    ordered: { marginLeft: 'auto', minHeight: 44, justifyContent: 'center' },
    orderedText: { ...text.sm, color: colors.primary },
    facts: { flex: 1, gap: spacing.xxs },
    style: { ...text.md, fontWeight: fontWeight.medium, color: colors.textPrimary },
    fact: { ...text.sm, color: colors.textSecondary },
    bar: { flex: 1 },
  });
