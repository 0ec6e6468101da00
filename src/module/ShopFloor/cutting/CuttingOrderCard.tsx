import { StyleSheet } from 'react-native';
import type { CuttingOrder, CuttingOrderStatus } from '@/api/CuttingOrderApi';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusTag } from '@/components/basic/StatusTag';
import { statusLooks } from '@/components/basic/statusLook';
import { pictureAt } from '@/components/image/captions';
import { Thumbnail } from '@/components/image/Thumbnail';
import { Figure, Figures } from '@/components/material/Figures';
import { RecordCard } from '@/components/record/RecordCard';
import { qtyOf } from '@/components/values/quantity';
import * as Light from '@/platform/lightViews';

const CUTTING_ORDER_STATUS_LABEL: Partial<Record<string, string>> = {
  DRAFT: '草稿',
  IN_PROGRESS: '进行中',
  COMPLETED: '已完成',
  CANCELLED: '已取消',
};

const look = statusLooks<CuttingOrderStatus>(
  { DRAFT: 'warning', IN_PROGRESS: 'primary', COMPLETED: 'success', CANCELLED: 'neutral' },
  'warning',
);

/** A cutting run, and how many of its bundles wait for somebody. */
export function CuttingOrderCard({ cutting, onPress }: { cutting: CuttingOrder; onPress: () => void }) {
  const styles = useStyles(createStyles);
  const { status, statusName, serialNum, colorNames, orderCode, cutDate, attachmentImageUrls } = cutting;
  const waiting = qtyOf(cutting.unreceivedPackageNum);
  const pieces = qtyOf(cutting.actualQty);
  const goods = [pieces > 0 && `总件数 ${pieces}`, colorNames && `颜色 ${colorNames}`];
  const origin = [orderCode && `生产单 ${orderCode}`, cutDate && `裁床日期 ${cutDate.slice(0, 10)}`];
  return (
    <RecordCard
      title={cutting.cuttingCode}
      name={[cutting.styleCode, cutting.styleName].filter(Boolean).join(' ')}
      picture={
        <Thumbnail size={40} pictures={pictureAt(attachmentImageUrls?.split(',')[0].trim())} disableBrowser />
      }
      tag={
        <StatusTag
          tone={look(status).tone}
          label={statusName || CUTTING_ORDER_STATUS_LABEL[status] || status}
        />
      }
      onPress={onPress}
    >
      {!!serialNum && <Light.Text style={styles.fact}>{`床次：${serialNum}`}</Light.Text>}
      <Light.View style={styles.figures}>
        <Figures>
          <Count name="总包数" value={qtyOf(cutting.packageNum)} />
          <Count name="已领" value={qtyOf(cutting.receivedPackageNum)} />
          <Count name="未领" value={waiting} isOpen={waiting > 0} />
        </Figures>
      </Light.View>
      {[goods, origin]
        .map(facts => facts.filter(Boolean).join('  ·  '))
        .map(
          line =>
            !!line && (
              <Light.Text key={line} style={styles.fact}>
                {line}
              </Light.Text>
            ),
        )}
    </RecordCard>
  );
}

function Count({ name, value, isOpen = false }: { name: string; value: number; isOpen?: boolean }) {
  const styles = useStyles(createStyles);
  return (
    <Figure label={name}>
      <Light.Text style={[styles.count, isOpen && styles.open]}>{value}</Light.Text>
    </Figure>
  );
}

const createStyles = ({ colors, fontWeight, radius, spacing, text }: AppTheme) =>
  StyleSheet.create({
    fact: { ...text.sm, color: colors.textSecondary },
    figures: { paddingVertical: spacing.sm, borderRadius: radius.sm, backgroundColor: colors.bgPage },
    count: { ...text.lg, fontWeight: fontWeight.bold, textAlign: 'center', color: colors.textPrimary },
    open: { color: colors.textDanger },
  });
