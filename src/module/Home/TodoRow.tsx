/*
 * Draws one task as a pressable row that opens its detail screen by id. One lookup yields both the
 * wording and the tone, so the icon and the tag agree in colour. The line below the title holds
 * the source and the due date, each left out when empty.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Task } from '@/api/DashboardApi';
import { useNavigation } from '@/app/navigation/useNavigation';
import type { AppTheme } from '@/app/theme/themes';
import { useStyles } from '@/app/theme/useTheme';
import { StatusTag } from '@/components/basic/StatusTag';
import { TintedIcon } from '@/components/basic/TintedIcon';
import { Touch } from '@/components/basic/Touch';

/**
 * Done is asked before overdue, so a finished task whose `overdue` is still true reads 已完成 and not
 * 已逾期. A missing `isOverdue` counts as not overdue and ends at 待处理.
 */
const lookOf = (isDone: boolean, isOverdue?: boolean) => {
  if (isDone) return { label: '已完成', tone: 'success' } as const;
  if (isOverdue) return { label: '已逾期', tone: 'danger' } as const;
  return { label: '待处理', tone: 'primary' } as const;
};

/**
 * `isDone` comes from the caller and is not worked out from the task here, so a list must pass a
 * value that fits the tasks it shows.
 */
export function TodoRow({ task, isDone }: { task: Task; isDone: boolean }) {
  const { id, title, overdue, sourceCode, dueDate } = task;
  const { navigate } = useNavigation();
  const styles = useStyles(createStyles);
  const { label, tone } = lookOf(isDone, overdue);
  return (
    <Touch onPress={() => navigate('TodoDetail', { taskId: id })} style={styles.row}>
      <TintedIcon name="clipboard" tint={tone} size={36} />
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <StatusTag tone={tone} label={label} />
        </View>
        <View style={styles.facts}>
          {!!sourceCode && <Text style={styles.fact}>{`来源：${sourceCode}${dueDate ? '  ·  ' : ''}`}</Text>}
          {!!dueDate && <Text style={styles.fact}>{`截止 ${dueDate}`}</Text>}
        </View>
      </View>
    </Touch>
  );
}

const createStyles = ({ colors, spacing, text }: AppTheme) =>
  StyleSheet.create({
    row: {
      minHeight: 64,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.md,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
    },
    texts: { flex: 1, gap: spacing.xs },
    titleLine: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { ...text.base, flex: 1, color: colors.textPrimary },
    // Either fact stays in one piece where both do not fit on a line.
    facts: { flexDirection: 'row', flexWrap: 'wrap' },
    fact: { ...text.sm, color: colors.textTertiary },
  });
