/*
 * Draws a card for one work order: code, process and status on top, then worker and price, then
 * the pieces done against the plan. The figures and the state come from pieceProgress; the card
 * only turns the state into a label, a tone and a bar colour. The caller supplies the words for
 * the worker and for work without a percentage.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { WorkOrder } from '@/api/WorkOrderApi';
import type { AppTheme, ThemeColors } from '@/app/theme/themes';
import { useStyles, useTheme } from '@/app/theme/useTheme';
import { Card } from '@/components/basic/Card';
import { ProgressBar } from '@/components/basic/ProgressBar';
import { StatusTag, type Tone } from '@/components/basic/StatusTag';
import { pieceProgress, type WorkState } from './pieceProgress';

/**
 * The Record type requires an entry for every WorkState. `color` is a key rather than a colour, so
 * that it is looked up in the current theme at each render.
 */
const looks: Record<WorkState, { label: string; tone: Tone; color: keyof ThemeColors }> = {
  finished: { label: '已完成', tone: 'success', color: 'success' },
  underWay: { label: '进行中', tone: 'primary', color: 'primary' },
  waiting: { label: '待领工', tone: 'warning', color: 'warning' },
};

type Props = {
  workOrder: WorkOrder;
  /** Says who does it. */
  worker: string;
  /**
   * Without a process, or with an empty one, the head shows no process tag.
   */
  process?: string;
  /** Stands for the percentage of work without a plan. */
  unplanned: string;
};

/** Piecework that belongs to an order or a bundle, and how far its worker has come. */
export function PieceworkCard({ workOrder, worker, process, unplanned }: Props) {
  const styles = useStyles(createStyles);
  const { colors } = useTheme();
  // `percent` may be missing, and then `unplanned` takes its place; a percentage of 0 would still
  // be shown, because only null and undefined fall through.
  const { plan, done, ratio, percent, state } = pieceProgress(workOrder);
  const { label, tone, color } = looks[state];
  // A missing code shows as "-". A price that is missing or 0 leaves the worker alone on the line;
  // with 2 it reads "worker · 工价 ¥2/件".
  const { workOrderCode, unitPrice } = workOrder;
  return (
    <Card style={styles.card}>
      <View style={[styles.line, styles.head]}>
        <Text style={styles.code}>{workOrderCode || '-'}</Text>
        {!!process && <StatusTag tone="neutral" label={process} />}
        <View style={styles.status}>
          <StatusTag tone={tone} label={label} dot />
        </View>
      </View>
      <Text style={styles.fact}>{unitPrice ? `${worker} · 工价 ¥${unitPrice}/件` : worker}</Text>
      <View style={styles.line}>
        <Text style={styles.fact}>{`${done} / ${plan} 件`}</Text>
        <ProgressBar ratio={ratio} height={5} color={colors[color]} style={styles.bar} />
        <Text style={styles.fact}>{percent ?? unplanned}</Text>
      </View>
    </Card>
  );
}

/**
 * In the head, the automatic left margin pushes the status to the right edge. In the last line,
 * the bar takes whatever width the two texts leave.
 */
const createStyles = ({ colors, fontWeight, spacing, text }: AppTheme) =>
  StyleSheet.create({
    card: { gap: spacing.sm, padding: spacing.md },
    line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    // A long process goes under the code.
    head: { flexWrap: 'wrap' },
    code: { ...text.md, flexShrink: 1, fontWeight: fontWeight.semibold, color: colors.textPrimary },
    status: { marginLeft: 'auto' },
    fact: { ...text.sm, color: colors.textSecondary },
    bar: { flex: 1 },
  });
