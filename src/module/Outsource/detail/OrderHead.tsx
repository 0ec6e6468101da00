/*
 * Heads the order's detail page with its code and status, then the style with its picture, then
 * the two quantities. It keeps no state: everything is worked out from the `order` passed in, so a
 * newly loaded order is all it takes to update it. The order's code and the style's code show a
 * dash when missing, whereas the style's name and the process are left out, so no blank line
 * remains.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { OutsourceOrderDetail } from '@/api/OutsourceOrder';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { StatusTag } from '@/components/basic/StatusTag';
import { fromZvDocCaptions } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import { Figure, Figures } from '@/components/material/Figures';
import { OutsourceStatusTag } from '../OutsourceStatusTag';
import { outsourceFigures } from '../outsourceFigures';

/** What is done at the factory, and how much of it has gone out and come back. */
export function OrderHead({ order }: { order: OutsourceOrderDetail }) {
  const styles = useStyles(createStyles);
  const { t } = useI18n();
  // Both totals come from `outsourceFigures` instead of being added up here, so a change to how
  // pieces are counted belongs there.
  const { sent, received } = outsourceFigures(order);
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Text role="heading" style={styles.code}>
          {order.orderCode || '-'}
        </Text>
        <OutsourceStatusTag status={order.status} dot />
      </View>
      <View style={styles.line}>
        <Thumbnail size={72} pictures={fromZvDocCaptions(order.zvDocCaptions, 'centerDocIds')} />
        <View style={styles.style}>
          <Text style={styles.styleCode}>{order.styleCode || '-'}</Text>
          {!!order.styleName && (
            <Text numberOfLines={2} style={styles.styleName}>
              {order.styleName}
            </Text>
          )}
          {!!order.processName && <StatusTag tone="neutral" label={order.processName} />}
        </View>
      </View>
      <Figures>
        <Figure label={t('terms.outsourceStatus.sent')}>
          <Text style={[styles.figure, styles.sent]}>{sent}</Text>
        </Figure>
        <Figure label={t('terms.outsourceStatus.received')}>
          <Text style={[styles.figure, styles.received]}>{received}</Text>
        </Figure>
      </Figures>
    </Card>
  );
}

/**
 * In a `line` the part with `flex: 1` takes the room that is left: `code` pushes the status tag to
 * the right edge, and `style` lets a long name wrap beside the picture, where it is cut after two
 * lines. `alignItems` in `style` keeps the process tag from stretching to the full width. Tabular
 * digits are equally wide, so a figure does not shift as its digits change.
 */
const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { gap: spacing.md, padding: spacing.base },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    code: { ...text.lg, flex: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    style: { flex: 1, alignItems: 'flex-start', gap: spacing.xs },
    styleCode: { ...text.md, fontWeight: fontWeight.medium, color: colors.textPrimary },
    styleName: { ...text.sm, color: colors.textSecondary },
    figure: {
      ...text.xl,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
      fontVariant: ['tabular-nums'],
    },
    sent: { color: colors.primary },
    received: { color: colors.textSuccess },
  });
