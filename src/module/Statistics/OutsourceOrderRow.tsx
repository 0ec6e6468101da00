import { StyleSheet } from 'react-native';
import type { OutsourceStatisticsDetailRow } from '@/api/StatisticsReport';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusTag } from '@/components/basic/StatusTag';
import { statusLooks } from '@/components/basic/statusLook';
import { copyText } from '@/components/message/copyText';
import * as Light from '@/platform/lightViews';
import { PictureCard } from './report/PictureCard';
import { RateLine } from './report/RateBar';
import { RowFigures } from './report/RowFigures';
import { StyleTile } from './StyleTile';

const look = statusLooks<string>({
  OUTSOURCED: 'primary',
  PARTIAL_COMPLETED: 'primary',
  COMPLETED: 'success',
});

const dayOf = (day?: string) => day?.slice(5, 10) || '—';

/** One order of a factory: what went out, and what is back. */
export function OutsourceOrderRow({ order }: { order: OutsourceStatisticsDetailRow }) {
  const styles = useStyles(createStyles);
  const { orderCode, styleCode, orderDate, planDeliveryDate, status } = order;
  return (
    <PictureCard
      picture={<StyleTile code={styleCode} />}
      title={styleCode || '—'}
      name={order.styleName}
      tag={<StatusTag tone={look(status).tone} label={order.statusName || status || '—'} />}
    >
      <Light.View style={styles.facts}>
        <Light.View style={styles.line}>
          <Light.Text style={styles.fact}>{`外协单号：${orderCode || '—'}`}</Light.Text>
          {!!orderCode && (
            <Light.Touch role="link" onPress={() => copyText(orderCode)} style={styles.copy}>
              <Light.Text style={styles.link}>复制</Light.Text>
            </Light.Touch>
          )}
        </Light.View>
        <Light.Text style={styles.fact}>{`工序：${order.processName || '—'}`}</Light.Text>
        <Light.Text
          style={styles.fact}
        >{`下单 ${dayOf(orderDate)} · 计划交期 ${dayOf(planDeliveryDate)}`}</Light.Text>
      </Light.View>
      <RowFigures
        columns={3}
        figures={[
          ['外发', order.sentQty],
          ['已接收', order.receivedQty, 'textSuccess'],
          ['待接收', order.pendingQty, 'textWarning'],
        ]}
      />
      <RateLine label="接收率" rate={order.receiveRate} isSquare />
    </PictureCard>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    facts: {
      gap: spacing.xxs,
      paddingVertical: spacing.sm,
      borderStyle: 'solid',
      borderColor: colors.divider,
      borderWidth: 0,
      borderTopWidth: 1,
      borderBottomWidth: 1,
    },
    line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
    fact: { ...text.sm, flexShrink: 1, color: colors.textSecondary },
    // As high as a finger without parting the lines.
    copy: {
      minWidth: 44,
      minHeight: 44,
      marginVertical: -13,
      alignItems: 'flex-end',
      justifyContent: 'center',
    },
    link: { ...text.sm, color: colors.textLink },
  });
